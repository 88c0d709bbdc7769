namespace Mobbi.OnTheRoad;

/// <summary>Brick of the player's bridge. Measures how much of the gap in the road it fills.</summary>
public sealed class BB_KiroBrick : KiroBrick
{
    /// <summary>
    /// Returns the volume of the gap filled by the brick, in cubic units. The result is the brick's whole volume, half of it, or 0, because
    /// only its upper and lower halves are tested.
    /// </summary>
    public float GetVolumeIn(Bounds gap)
    {
        var bounds = this.Require<BoxCollider>().Bounds;
        var size = bounds.Max - bounds.Min;
        float volume = size.X * size.Y * size.Z;
        return volume * CountHalvesIn(gap, bounds) / 2;
    }

    /// <summary>Returns how many of a brick's two halves, upper and lower, overlap the gap.</summary>
    static int CountHalvesIn(Bounds gap, Bounds brick)
    {
        float middleY = brick.Centre.Y;
        Bounds lowerHalf = brick with { Max = brick.Max with { Y = middleY } };
        Bounds upperHalf = brick with { Min = brick.Min with { Y = middleY } };
        int count = 0;
        if (lowerHalf.Intersects(gap)) count++;
        if (upperHalf.Intersects(gap)) count++;
        return count;
    }

    /// <summary>
    /// Whether the brick plays a sound when tapped. False for draggable bricks, which play a sound when released instead.
    /// </summary>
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
        // Only a brick that is released in front of the road falls into the river.
        bool isAboveRiver = Transform.Position.Z < BridgeScene.LooseDepth / 2;
        dropSound = isAboveRiver ? SFX.default_splash : SFX.default_brick_drop_01;
        base.OnPointerUp(pointer);
        BB_SceneController.Instance.ResetTimeout();
    }

    protected override void BlockCliked() => Building.PlayClickedAudio(Transform);

    protected override void BlockUnCliked() => Building.PlayUnclickedAudio(Transform);
}
