namespace Mobbi.OnTheRoad;

/// <summary>Component for a brick of the player's bridge, which can calculate how much of the gap in the road it fills.</summary>
public sealed class BB_KiroBrick : KiroBrick
{
    /// <summary>
    /// Returns the volume of the gap that the brick fills, in cubic units. The result is the whole volume of the brick, half of it, or 0,
    /// because only the upper and the lower half are tested.
    /// </summary>
    public float GetVolumeIn(Bounds gap)
    {
        var bounds = this.Require<BoxCollider>().Bounds;
        var size = bounds.Max - bounds.Min;
        float middleY = bounds.Centre.Y;
        Bounds lowerHalf = bounds with { Max = bounds.Max with { Y = middleY } };
        Bounds upperHalf = bounds with { Min = bounds.Min with { Y = middleY } };
        int halvesInGap = 0;
        if (lowerHalf.Intersects(gap)) halvesInGap++;
        if (upperHalf.Intersects(gap)) halvesInGap++;
        return size.X * size.Y * size.Z * halvesInGap / 2;
    }

    /// <summary>Whether the brick plays a sound when tapped. False for draggable bricks, which play a sound when released.</summary>
    protected override bool PlaysTapSound => !IsDraggable;

    public override void DropFromScreenPos(float x, float y)
    {
        base.DropFromScreenPos(x, y);
        BB_SceneController.Instance.ResetTimeout();
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        BB_SceneController.Instance.ResetTimeout();
    }

    public override void OnPointerUp(PointerEvent? pointer)
    {
        base.OnPointerUp(pointer);
        BB_SceneController.Instance.ResetTimeout();
    }

    protected override void BlockCliked() => Building.PlayClickedAudio(Transform);

    protected override void BlockUnCliked() => Building.PlayUnclickedAudio(Transform);
}
