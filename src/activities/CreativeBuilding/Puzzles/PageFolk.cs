namespace Mobbi.CreativeBuilding;

/// <summary>
/// Those who live on a page. They fold away with it, unless a finger has them or they stand on another: then they come back as soon as
/// their own lies open. A finger can put them back onto their perches.
/// </summary>
public sealed class PageFolk : Component
{
    /// <summary>Units to the side at which the view has arrived.</summary>
    const float Near = .1f;

    /// <summary>Units to each side of its middle that are seen of a page. The next one begins nearer than that.</summary>
    const float Sight = 9.5f;

    /// <summary>Units from the middle of a perch at which somebody is on it or hidden in it, and at which he is beside it.</summary>
    const float Within = .75f, Beside = 1.5f;

    static readonly Wait pause = Wait.Seconds(1);

    public Transform view = null!;

    readonly List<Animal> folk = [];
    readonly List<Transform> perches = [];

    public void Add(Animal somebody)
    {
        folk.Add(somebody);
        perches.Add(somebody.Transform.Parent!);
    }

    public void FoldAway()
    {
        for (int i = 0; i < folk.Count; i++)
            if (folk[i] is { Seat: null, Transform: { Parent: null } place } one && one.CanWalk()
                && MathF.Abs(place.Position.X - Transform.Position.X) < Sight)
                place.Parent = perches[i];
    }

    protected override void OnStarted() => Run(KeepInSight());

    protected override void OnUpdate()
    {
        for (int i = 0; i < folk.Count; i++)
        {
            var one = folk[i];
            // A page that folds would take him out of the hand, and throw him far off.
            if (one.IsDragged && one.Transform.Parent == perches[i]) one.Transform.Parent = null;
            one.floorLevel = one.IsDragged || one.IsInAir ? FloorBelow(one) : 0;
        }
    }

    float Away => view.Position.X - Transform.Position.X;

    bool IsOpen => MathF.Abs(Away) < Near;

    // The top of a perch of their own on which nobody is, or the ground.
    float FloorBelow(Animal one) => IsOpen && IsAtPerch(one, out _) && !folk.Exists(other => other != one && other.CanWalk() && IsUp(other)
        && MathF.Abs(other.Transform.Position.X - one.Transform.Position.X) < Beside) ? PuzzleScene.Lookout : 0;

    // The open page has one at its left and one at its right.
    bool IsAtPerch(Animal one, out float aside)
    {
        aside = one.Transform.Position.X - view.Position.X;
        return MathF.Abs(MathF.Abs(aside) - PuzzleScene.PerchAside) < Within;
    }

    static bool IsUp(Animal one) => one.Transform.Position.Y > PuzzleScene.Lookout / 2;

    IEnumerator<Wait> KeepInSight()
    {
        while (true)
        {
            yield return pause;
            if (Camera.Main is not { } eye) continue;
            if (IsOpen) Sitters.CallBack(folk, eye, Screen.Width);
            if (MathF.Abs(MathF.IEEERemainder(Away, FreeBuildLevelTransition.transitionDistance)) < Near) LeavePerches(eye);
        }
    }

    // On the open page, who is let go over a perch on which somebody is already stands in it, and comes out towards what is built. And
    // whoever a quick finger lets go at its edge would stand on air.
    void LeavePerches(Camera eye)
    {
        foreach (var one in folk)
        {
            if (one is not { Seat: null, Transform.Parent: null } || !one.CanWalk() || one.Motions.IsUnderWay) continue;
            bool isAtPerch = IsAtPerch(one, out float aside);
            if (MathF.Abs(aside) > Sight) continue;
            float goal = MathF.CopySign(PuzzleScene.PerchAside - Beside, aside);
            if (IsUp(one) && !isAtPerch && one.IsIdle()) one.Drop();
            else if (!IsUp(one) && isAtPerch)
                one.Motions.GoTo(one.Transform.Position.Add(x: goal - aside), () => one.Motions.TurnTo(eye.Transform.Position));
        }
    }
}
