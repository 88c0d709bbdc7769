namespace Mobbi.OnTheRoad;

/// <summary>A brick for the bridge, which knows how much of the gap it fills.</summary>
public sealed class BB_KiroBrick : KiroBrick
{
    /// <summary>The units of space that it fills in the gap: all, half or none of its own.</summary>
    public float VolumeIn(Bounds gap)
    {
        var whole = this.Require<BoxCollider>().Bounds;
        var size = whole.Max - whole.Min;
        float middle = whole.Centre.Y;
        Bounds bottom = whole with { Max = whole.Max with { Y = middle } };
        Bounds top = whole with { Min = whole.Min with { Y = middle } };
        int halves = (bottom.Intersects(gap) ? 1 : 0) + (top.Intersects(gap) ? 1 : 0);
        return size.X * size.Y * size.Z * halves / 2;
    }

    /// <summary>One that can be taken is heard when it is let go.</summary>
    protected override bool PlaysTapSound => !IsDraggable;

    public override void DropFromScreenPos(float x, float y)
    {
        base.DropFromScreenPos(x, y);
        BB_SceneController.Instance.ResetTimeout();
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        BB_SceneController.Instance.ResetTimeout();
    }

    public override void OnPointerUp(PointerEvent? eventData)
    {
        base.OnPointerUp(eventData);
        BB_SceneController.Instance.ResetTimeout();
    }

    protected override void BlockCliked() => Building.PlayClickedAudio(Transform);

    protected override void BlockUnCliked() => Building.PlayUnclickedAudio(Transform);
}
