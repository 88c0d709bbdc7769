namespace Mobbi.CreativeBuilding;

/// <summary>
/// Helps a child who does not know how to go on: whatever stands where the next brick belongs comes down, one thing at a time, and people
/// hop off.
/// </summary>
public sealed class RoomMaker : Component, ITimeOutHandler
{
    BuildBlueprint? model;

    static BrickBuilding Building => BrickBuilding.Instance!;

    public void HandleTimeOut()
    {
        if (model is not { IsBuildComplete: false, FullyExploded: true, BrickPositions.Count: > 0 }) return;
        var marker = model.BrickPositions[model.GetTapPosition()];
        var (brick, spot) = (marker.AcceptableBrick!, marker.Transform.Position);
        brick.UpdateWorldOutline(spot.X, spot.Y + Building.PegHeight);
        var person = Building.AnchoredHumanBricks.Find(sitting => IsInTheWay(sitting.OutlineWorld));
        bool isBlocked = Building.AnchoredKiroBricks.Skip(1).Any(other => other != brick && IsInTheWay(other.OutlineWorld));
        brick.UpdateWorldOutline();
        if (person.IsAlive()) person.JumpOff();
        else if (isBlocked && FindStray() is { } stray)
        {
            model.RemoveBricks(stray);
            stray.OffScreen();
        }

        bool IsInTheWay(Vector2[] outline) => GeometryClasses.DoOutlinesCollide(brick.OutlineWorld, outline);
    }

    protected override void OnStarted()
    {
        model = this.Get<BuildBlueprint>();
        model!.RegisterTimeOutHandler(this);
    }

    // The highest one that is not where it belongs. If all are, something was built over a gap.
    FreeBuildKiroBrick? FindStray() => Building.AnchoredKiroBricks.Skip(1)
        .OfType<FreeBuildKiroBrick>().Where(static brick => !brick.IsDragged && brick.IsTopBrick())
        .OrderBy(model!.CorrectBricks.Contains).ThenByDescending(static brick => brick.Transform.Position.Y).FirstOrDefault();
}
