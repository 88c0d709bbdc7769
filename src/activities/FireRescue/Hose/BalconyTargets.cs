using Balcony = Mobbi.FireRescue.WhoseHoseBrick.Position;

namespace Mobbi.FireRescue;

/// <summary>
/// Targets on the balconies of the hose puzzle. Each level has one winning target, which completes the level when hit by water, and up to
/// two volunteers.
/// </summary>
/// <param name="allWinningTargets">All winning targets. The first two levels use the first one.</param>
/// <param name="targetPositions">Target positions, one per balcony.</param>
sealed class BalconyTargets(IWhoseHoseWinningTarget[] allWinningTargets, WhoseHoseFireman[] allVolunteers, Transform[] targetPositions)
{
    /// <summary>Time that the targets take to shrink before the next level, in seconds.</summary>
    public const float ShrinkSeconds = .25f;

    const float GrowSeconds = .35f;

    // Height range of each balcony, in units. Determines on which balcony a target stands.
    static readonly Dictionary<Balcony, (float Min, float Max)> heights = new()
    {
        [Balcony.Top] = (4, float.PositiveInfinity),
        [Balcony.Middle] = (2, 3),
        [Balcony.Bottom] = (-.5f, 1),
    };

    readonly SceneObject[] allTargets =
        [.. allWinningTargets.Select(static target => target.gameObject), .. allVolunteers.Select(static figure => figure.Object)];

    /// <summary>Makes all targets shrink until they are invisible. Call before the next level, which places new ones.</summary>
    public void Shrink()
    {
        foreach (var target in allTargets) target.Transform.ScaleTo(0, ShrinkSeconds).WithEase(Ease.InBack);
    }

    /// <summary>Shows the targets for a level, each on a random balcony, where they grow to their full size.</summary>
    public void PlaceForLevel(int level)
    {
        foreach (var target in allTargets) target.IsActive = false;
        targetPositions.Shuffle();
        var firstVolunteer = GetRandomVolunteer();
        var secondVolunteer = GetRandomVolunteer(except: firstVolunteer);
        var winningTarget = level >= 2 ? GetRandomWinningTarget() : allWinningTargets[0];
        Place(winningTarget.gameObject, targetPositions[0], isVisible: true);
        Place(firstVolunteer.Object, targetPositions[1], isVisible: level >= 1);
        Place(secondVolunteer.Object, targetPositions[2], isVisible: level >= 2);
    }

    /// <summary>Returns the visible target on a balcony, or null if there is none.</summary>
    public SceneObject? FindOn(Balcony balcony)
    {
        var (minHeight, maxHeight) = heights[balcony];
        return Array.Find(allTargets, target =>
            target.IsActive && target.Transform.Position.Y > minHeight && target.Transform.Position.Y < maxHeight);
    }

    WhoseHoseFireman GetRandomVolunteer(WhoseHoseFireman? except = null) =>
        GameRandom.Pick([.. allVolunteers.Where(volunteer => volunteer != except)]);

    IWhoseHoseWinningTarget GetRandomWinningTarget() => GameRandom.Pick(allWinningTargets);

    static void Place(SceneObject target, Transform anchor, bool isVisible)
    {
        target.Transform.Position = anchor.Position;
        target.Get<WhoseHoseFireman>()?.SetGroundLevel(anchor.Position.Y);
        target.IsActive = isVisible;
        target.Transform.LocalScale = Vector3.Zero;
        target.Transform.ScaleTo(1, GrowSeconds).WithEase(Ease.OutBack);
    }
}
