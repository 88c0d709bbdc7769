namespace Mobbi.CreativeBuilding;

/// <summary>
/// Helps a child who does not know how to go on. If the brick that comes next stands in a wrong place, it comes down; so does whatever is
/// in the way of its spot, and people and animals hop off. A right brick comes along only if it would be left in the air.
/// </summary>
public sealed class BuildAssistant : Component, ITimeOutHandler
{
    /// <summary>Units before the building at which an animal lands.</summary>
    const float Landing = 1.85f;

    public BuildBlueprint model = null!;

    static BrickBuilding Building => BrickBuilding.Instance;

    static IEnumerable<FreeBuildKiroBrick> StandingBricks => Building.AnchoredKiroBricks.OfType<FreeBuildKiroBrick>();

    /// <summary>Lets somebody who sits on a brick get off.</summary>
    public static void SendDown(Animal? sitter)
    {
        if (sitter.OrNull() is HumanBrick person) person.JumpOff();
        else if (sitter.OrNull() is AnimalBrick { IsDragged: false } animal)
        {
            Building.ReleaseBrick(animal);
            animal.LeaveSeat();
            animal.Transform.Position = animal.Transform.Position with { Z = -Landing };
            animal.Drop();
        }
    }

    public void HandleTimeOut()
    {
        if (model is not { IsBuildComplete: false, FullyExploded: true, BrickPositions.Count: > 0 } || model.TappedBlock.IsAlive()) return;
        var marker = model.BrickPositions[model.GetTapPosition()];
        var fitting = marker.AcceptableBrick.SimilarBlocks.FindAll(static brick => !brick.IsLocked);
        if (fitting is [var misplaced, ..] && fitting.TrueForAll(StandingBricks.Contains)) TakeDown(misplaced);
        Clear(marker, lift: 0);
        Clear(marker, lift: Building.pegHeight);
    }

    protected override void OnStarted() => model.RegisterTimeOutHandler(this);

    static Vector2[] OutlineAt(KiroBrick brick, Vector3 position) =>
        [.. brick.polygonCollider2d!.Corners.Append(brick.polygonCollider2d.Corners[0]).Select(corner => corner + position.AsVector2())];

    static bool Overlaps(Vector2[] outline, KiroBrick brick) => GeometryClasses.DoOutlinesCollide(outline, brick.OutlineWorld);

    static bool HasFooting(KiroBrick brick) => Building.AnchoredKiroBricks.Exists(below => below != brick
        && below.pegs.Any(peg => brick.holes.Any(hole => Vector3.Distance(peg.Position, hole.Position) < Grid.SnapDistance)));

    void Clear(PositionMarker marker, float lift)
    {
        Building.UpdateAllWorldOutilnes();
        var room = OutlineAt(marker.AcceptableBrick, marker.Transform.Position.Add(y: lift));
        Building.AnchoredHumanBricks.Find(person => GeometryClasses.DoOutlinesCollide(room, person.OutlineWorld))?.JumpOff();
        SendDown(Building.AnchoredAnimalBricks.Find(animal => GeometryClasses.DoOutlinesCollide(room, animal.OutlineWorld)));
        while (StandingBricks.FirstOrDefault(brick => Overlaps(room, brick)) is { } obstacle) TakeDown(obstacle);
    }

    // It drops from where it stood, so that the child sees which one it was.
    void TakeDown(FreeBuildKiroBrick brick)
    {
        var position = brick.Transform.Position;
        model.RemoveBricks(brick);
        brick.OffScreen();
        brick.Transform.Position = position.Add(z: -Grid.PegSpacing);
        if (StandingBricks.FirstOrDefault(static other => !HasFooting(other)) is { } hanging) TakeDown(hanging);
    }
}
