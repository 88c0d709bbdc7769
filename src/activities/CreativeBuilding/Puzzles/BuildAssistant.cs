namespace Mobbi.CreativeBuilding;

/// <summary>
/// Helps an idle player by clearing the target position of the next brick. Misplaced and obstructing bricks fall down, and characters hop
/// off. Correctly placed bricks fall only if they lose their support.
/// </summary>
public sealed class BuildAssistant : Component, ITimeOutHandler
{
    /// <summary>Distance from the building to the landing spot of an animal that hops off a brick, in units.</summary>
    const float LandingDistance = 1.85f;

    public BuildBlueprint blueprint = null!;

    static BrickBuilding Building => BrickBuilding.Instance;

    static IEnumerable<FreeBuildKiroBrick> StandingBricks => Building.AnchoredKiroBricks.OfType<FreeBuildKiroBrick>();

    protected override void OnStarted() => blueprint.RegisterTimeOutHandler(this);

    /// <summary>Makes a seated character jump off its brick. Has no effect if the character is null.</summary>
    public static void MakeCharacterJumpOff(Animal? character)
    {
        switch (character.AliveOrNull())
        {
            case HumanBrick person: person.JumpOff(); break;
            case AnimalBrick { IsDragged: false } animal: MakeAnimalJumpOff(animal); break;
        }
    }

    /// <summary>Makes all animals on the building jump off. Unlike people, they would stay in the air when bricks are removed.</summary>
    public static void MakeAnimalsJumpOff()
    {
        foreach (var animal in Building.AnchoredAnimalBricks.ToArray()) MakeCharacterJumpOff(animal);
    }

    static void MakeAnimalJumpOff(AnimalBrick animal)
    {
        Building.ReleaseBrick(animal);
        animal.LeaveSeat();
        animal.Transform.Position = animal.Transform.Position with { Z = -LandingDistance };
        animal.Drop();
    }

    /// <summary>Clears the target position of the next brick. Called when the player has been idle for a while.</summary>
    public void HandleTimeOut()
    {
        bool isBeingBuilt = blueprint is { IsBuildComplete: false, FullyExploded: true, BrickPositions.Count: > 0 };
        if (!isBeingBuilt || blueprint.TappedBlock.IsAlive()) return;
        var marker = blueprint.BrickPositions[blueprint.GetTapPosition()];
        var matchingBricks = marker.AcceptableBrick.SimilarBlocks.FindAll(static brick => !brick.IsLocked);
        bool areAllMisplaced = matchingBricks.Count > 0 && matchingBricks.TrueForAll(StandingBricks.Contains);
        if (areAllMisplaced) RemoveBrick(matchingBricks[0]);
        ClearPlaceAndAbove(marker);
    }

    // Drops a brick from the building, starting at its current position, so that the player sees which brick it was. Bricks that lose their
    // support follow.
    void RemoveBrick(FreeBuildKiroBrick brick)
    {
        var position = brick.Transform.Position;
        blueprint.RemoveBricks(brick);
        brick.OffScreen();
        brick.Transform.Position = position.Add(z: -Grid.PegSpacing);
        var unsupported = StandingBricks.FirstOrDefault(static other => !IsSupported(other));
        if (unsupported is not null) RemoveBrick(unsupported);
    }

    static bool IsSupported(KiroBrick brick) => Building.AnchoredKiroBricks.Exists(below => below != brick && AreConnected(below, brick));

    static bool AreConnected(KiroBrick below, KiroBrick above) =>
        below.pegs.Any(peg => above.holes.Any(hole => Vector3.Distance(peg.Position, hole.Position) < Grid.SnapDistance));

    /// <summary>
    /// Clears the target position of the next brick, and the space one peg above it, from where the brick snaps into place.
    /// </summary>
    void ClearPlaceAndAbove(PositionMarker marker)
    {
        ClearPlace(marker, lift: 0);
        ClearPlace(marker, lift: Building.pegHeight);
    }

    /// <summary>Removes bricks and characters that would overlap the next brick at its target position.</summary>
    /// <param name="lift">Height above the target position to check for overlaps, in units.</param>
    /// <param name="marker">Marker of the target position.</param>
    void ClearPlace(PositionMarker marker, float lift)
    {
        Building.UpdateAllWorldOutilnes();
        var outline = GetOutline(marker.AcceptableBrick, marker.Transform.Position.Add(y: lift));
        Building.AnchoredHumanBricks.Find(person => IsInTheWay(person.OutlineWorld))?.JumpOff();
        MakeCharacterJumpOff(Building.AnchoredAnimalBricks.Find(animal => IsInTheWay(animal.OutlineWorld)));
        while (StandingBricks.FirstOrDefault(brick => IsInTheWay(brick.OutlineWorld)) is { } obstacle) RemoveBrick(obstacle);

        bool IsInTheWay(Vector2[] other) => GeometryClasses.DoOutlinesCollide(outline, other);
    }

    static Vector2[] GetOutline(KiroBrick brick, Vector3 position)
    {
        var corners = brick.polygonCollider2d!.Corners;
        return [.. corners.Append(corners[0]).Select(corner => corner + position.AsVector2())];
    }
}
