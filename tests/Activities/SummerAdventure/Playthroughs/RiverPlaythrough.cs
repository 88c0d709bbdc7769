namespace Mobbi.SummerAdventure.Tests;

/// <summary>
/// Automated playthrough of the river: takes five bricks out of the water, builds a home with them, and puts an animal on it.
/// </summary>
sealed class RiverPlaythrough() : Playthrough("SummerAdventure/River")
{
    /// <summary>Half the width of the base plate's building area, in units.</summary>
    const float PlateHalfWidth = 3.6f;

    RHSceneController game = null!;

    BrickBuilding Building => game.building;

    protected override void Play()
    {
        game = Require<RHSceneController>();
        WaitUntil("bricks drift by", () => game.river.FloatingBricks.Count > 1);
        TakeScreenshot("Bricks come down the river");
        var surface = Require<RiverSurface>();
        if (CanTouch(surface)) Tap(surface);
        ClearBuilding();
        RepeatUntil("the home is large enough", () => Building.AnchoredKiroBricks.Count >= RHAnimal.BricksPerHome, AddBrickToHome);
        TakeScreenshot("A home by the river");
        var cheers = ListenFor("fireworks");
        RepeatUntil("an animal lives there", cheers, PutAnimalOnHome);
        Wait(.7f);
        TakeScreenshot("Home!");
        WaitForReward("they celebrate", cheers);
        PutKidOnHome();
        ClearBuilding();
        WaitForReward("there is room for the next home", () => Building.AnchoredKiroBricks.Count == 1);
    }

    void ClearBuilding()
    {
        RepeatUntil("the plate is empty", IsPlateEmpty, () =>
        {
            if (Building.resetButton is { IsInteractable: true } vacuum) Tap(vacuum);
            Wait(1.5f);
        });

        // Whether the base plate is empty and no loose bricks lie around. The plate itself counts as one brick.
        bool IsPlateEmpty() => Building.AnchoredKiroBricks.Count == 1 && Building.LooseBricks.Count == 0;
    }

    void AddBrickToHome()
    {
        if (Building.LooseBricks.Count > 3)
        {
            ClearBuilding();
            return;
        }
        if (FindNextBrick() is not { } next || FindPositionFor(next) is not { } position)
        {
            Wait(.3f);
            return;
        }
        Drag(next, position);
        Wait(.4f);
        TakeScreenshot("Click!");
    }

    // Returns a brick from the river or from the ground for which there is room on the building, or null if none is within reach.
    RHKiroBrick? FindNextBrick() => game.river.FloatingBricks.Concat(Building.LooseBricks.OfType<RHKiroBrick>())
        .FirstOrDefault(brick => brick.IsAlive() && brick.pegs.Length > 1 && CanTouch(brick) && FindPositionFor(brick) is not null);

    /// <summary>
    /// Returns the centre of the brick at the lowest free position on the building where it fits, searching from left to right. Returns
    /// null if there is none on the screen.
    /// </summary>
    Vector3? FindPositionFor(RHKiroBrick brick)
    {
        float halfWidth = brick.Width / 2;
        var bounds = brick.GetInChildren<Collider>()!.Bounds;
        float halfHeight = (bounds.Max.Y - bounds.Min.Y) / 2;
        var standing = Building.AnchoredKiroBricks;
        var pegs = standing.SelectMany(static under => under.pegs).OrderBy(static peg => peg.Position.X);
        var freePositions = pegs.Select(peg => peg.Position - brick.holes[0].LocalPosition)
            .Where(IsFree).Select(position => position.Add(y: halfHeight)).Where(static position => CanSee(position)).ToList();
        // Rounded, because the heights of bricks in the same row can differ slightly.
        return freePositions.Count > 0 ? freePositions.MinBy(static position => MathF.Round(position.Y, 1)) : null;

        bool IsFree(Vector3 position)
        {
            bool isOnPlate = MathF.Abs(position.X) + halfWidth <= PlateHalfWidth;
            return isOnPlate && !standing.Exists(other => IsInTheWay(other, position));
        }

        bool IsInTheWay(KiroBrick other, Vector3 position)
        {
            bool isHighEnough = GetTop(other) > position.Y + .05f;
            float minDistance = halfWidth + GetHalfWidth(other) - .1f;
            return isHighEnough && MathF.Abs(other.Transform.Position.X - position.X) < minDistance;
        }
    }

    static float GetTop(KiroBrick brick) => brick.Transform.Position.Y + brick.polygonCollider2d!.Corners.Max(static corner => corner.Y);

    static float GetHalfWidth(KiroBrick brick) => brick.polygonCollider2d!.Corners.Max(static corner => corner.X);

    void PutKidOnHome()
    {
        var kid = game.CurrentHabitat!.kid;
        var free = Building.TottleAttachPoints.FirstOrDefault(attachPoint => attachPoint.IsAvailable && CanSee(attachPoint));
        if (free is null || !CanTouch(kid)) return;
        Drag(kid, onto: free);
        Wait(.5f);
        TakeScreenshot("A visitor");
    }

    void PutAnimalOnHome()
    {
        var animals = game.CurrentHabitat!.animals;
        var places = Building.TottleAttachPoints.Where(attachPoint => attachPoint.IsAvailable && CanSee(attachPoint)).ToList();
        if (animals.Find(candidate => !candidate.IsAttached && CanTouch(candidate)) is { } animal && places.Count > 0)
            Drag(animal, places.MaxBy(static attachPoint => attachPoint.Transform.Position.Y)!);
        // All animals may still be on the building from an earlier game.
        else if (animals.Find(candidate => candidate.IsAttached && CanTouch(candidate)) is { } settled)
            Drag(settled, Target.OnScreen(.85f, .35f));
        Wait(.6f);
    }
}
