namespace Mobbi.UnderTheSea;

/// <summary>Food block for the adult whale. When released, it floats up to the surface and drifts off-screen.</summary>
public sealed class FeedingBlock : Component, IPointerDown, IPointerUp, IPointerClick, IDragBegin
{
    const float zDragPos = -4.2f;
    const float floorLevel = -6;
    const float RiseSpeed = .75f;
    const float DriftSpeed = .2f;
    const float GrowSeconds = .75f;

    public WhaleFood Food = null!;
    public Renderer blockRenderer = null!;
    public KeyframeCurve scaleAnimation = SeaEffects.GrowCurve;
    public SoundClip spawnClip = SeaSounds.GetBubbleSound();
    public float surfaceLevel = 5;
    public float endScale = 1.155f;

    // Coroutine that moves the food block, either during a drag or while the block drifts away.
    Coroutine? movement;

    PointerEvent? touchEventData;

    public event Action<FeedingBlock>? Removed;

    /// <summary>Whether a pointer is pressed on the block. Other pointers are ignored meanwhile.</summary>
    bool IsHeld => touchEventData is { IsDown: true };

    public void BlockSpawnClick() => ReleaseDrift();

    public void BlockSpawnDrag(PointerEvent pointer)
    {
        OnPointerDown(pointer);
        OnDragBegin(pointer);
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!IsHeld) touchEventData = pointer;
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer == touchEventData) touchEventData = null;
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        Vector3 bubbleOffset = new(0, -.1f, .2f);
        if (IsHeld) return;
        RunCoroutine(BubbleSounds.PlayRepeatedly(Food.aSource, spawnClip, times: 4));
        Food.pSystem.SpawnAndPlay(Transform.Position + bubbleOffset, on: Transform);
        ReleaseDrift();
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (pointer == touchEventData) Restart(ref movement, DragCoroutine(pointer));
    }

    public void RemoveBlock()
    {
        Removed?.Invoke(this);
        Object.Destroy();
    }

    protected override void OnStarted() =>
        Over(GrowSeconds, progress => Transform.LocalScale = new(endScale * scaleAnimation.Evaluate(progress)));

    void ReleaseDrift() => Restart(ref movement, RiseAndDrift());

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        var sea = SnapHappySeaController.Instance;
        var plane = DragPlane.CreateThrough(Transform.Position);
        var offset = Transform.Position - pointer.GetPointOnPlane(plane);
        try
        {
            // A release may not reach this block while a second finger touches the food box, so the pointer is checked as well.
            while (pointer == touchEventData && pointer.IsDown)
            {
                sea.AdultWhaleCameoRef?.SetFeedingBlock(this);
                var position = pointer.GetPointOnPlane(plane) + offset;
                Transform.Position = new(position.X, Math.Clamp(position.Y, floorLevel, surfaceLevel), zDragPos);
                yield return Wait.NextFrame;
            }
        }
        finally { sea.AdultWhaleCameoRef?.SetFeedingBlock(null); }
        ReleaseDrift();
    }

    IEnumerator<Wait> RiseAndDrift()
    {
        while (Transform.Position.Y < surfaceLevel)
        {
            Transform.Position += new Vector3(0, RiseSpeed * Time.Delta, 0);
            yield return Wait.NextFrame;
        }
        bool isLeftOfCentre = Transform.Position.X <= Camera.GetCameraOf(this).Transform.Position.X;
        float direction = isLeftOfCentre ? -1 : 1;
        for (float time = 0; blockRenderer.IsVisible; time += Time.Delta)
        {
            float waveHeight = MathF.Sin(2 * time) * .14f;
            Transform.Position = Transform.Position.Add(x: direction * DriftSpeed * Time.Delta) with { Y = surfaceLevel + waveHeight };
            yield return Wait.NextFrame;
            // The block does not drift while the player touches it.
            while (IsHeld) yield return Wait.NextFrame;
        }
        RemoveBlock();
    }
}
