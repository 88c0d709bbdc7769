namespace Mobbi.NumberTrain;

/// <summary>Brick for building on the train. If it is released beside the train, it falls in front of the rails, not onto them.</summary>
public sealed class TrainBrick : KiroBrick
{
    public override bool IsTopBrick()
    {
        // The train may have moved since the outlines were last updated.
        Building.UpdateAllWorldOutilnes();
        return base.IsTopBrick();
    }

    protected override void BlockUnCliked()
    {
        if (Building.looseDepth is not { } depth || Building.AnchoredKiroBricks.Exists(IsAbove)) return;
        var position = DragPlane.CreateThrough(new(0, 0, depth)).Project(Transform.Position, Camera.GetCameraOf(this));
        Transform.Position = position with { Y = MathF.Max(position.Y, floorLevel) };
    }

    // Whether the middle of this brick is above another brick, or at most half a peg beside it.
    bool IsAbove(KiroBrick other) => other.pegs.Any(peg => MathF.Abs(peg.Position.X - Transform.Position.X) < Grid.PegSpacing);
}
