namespace Mobbi.UnderTheSea;

/// <summary>A block of whale food. Let go, it rises to the surface and drifts out of the picture.</summary>
public sealed class FeedingBlock : Component, IPointerDown, IPointerUp, IPointerClick, IDragBegin
{
    const float zDragPos = -4.2f;
    const float floorLevel = -6;
    const float RiseSpeed = .75f;
    const float DriftSpeed = .2f;

    public WhaleFood Food = null!;
    public Renderer blockRenderer = null!;
    public KeyCurve scaleAnimation = SeaEffects.Grow;
    public SoundClip spawnClip = SeaSounds.Blub();
    public float surfaceLevel = 5;
    public float endScale = 1.155f;

    // It is dragged, or it rises and drifts: never both.
    Coroutine? moving;
    PointerEvent? touchEventData;

    public event Action<FeedingBlock>? Removed;

    public void BlockSpawnClick() => ReleaseDrift();

    public void BlockSpawnDrag(PointerEvent pointer)
    {
        OnPointerDown(pointer);
        OnDragBegin(pointer);
    }

    public void OnPointerDown(PointerEvent pointer) => touchEventData = pointer;

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer == touchEventData) touchEventData = null;
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.IsDragging) return;
        Run(Swimming.PlayRepeatedly(Food.aSource, spawnClip, 4));
        Food.pSystem.PlayCopy(Transform.Position + new Vector3(0, -.1f, .2f), on: Transform);
        ReleaseDrift();
    }

    public void OnDragBegin(PointerEvent pointer) => Restart(ref moving, DragCoroutine(pointer));

    public void RemoveBlock()
    {
        Removed?.Invoke(this);
        Object.Destroy();
    }

    protected override void OnStarted() =>
        Over(.75f, progress => Transform.LocalScale = new(endScale * scaleAnimation.Evaluate(progress)));

    void ReleaseDrift() => Restart(ref moving, RiseAndDrift());

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        var sea = SnapHappySeaController.Instance;
        var plane = DragPlane.Through(Transform.Position);
        var offset = Transform.Position - pointer.PointOnPlane(plane);
        try
        {
            // While a second finger is at the box, nobody tells this block that the first was lifted.
            while (pointer == touchEventData && pointer.IsDown)
            {
                sea.AdultWhaleCameoRef?.SetFeedingBlock(this);
                var position = pointer.PointOnPlane(plane) + offset;
                Transform.Position = new(position.X, Math.Clamp(position.Y, floorLevel, surfaceLevel), zDragPos);
                yield return Wait.Frame;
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
            yield return Wait.Frame;
        }
        float way = Transform.Position.X <= Camera.For(this).Transform.Position.X ? -1 : 1;
        for (float time = 0; blockRenderer.IsVisible; time += Time.Delta)
        {
            Transform.Position =
                Transform.Position.Add(x: way * DriftSpeed * Time.Delta) with { Y = surfaceLevel + MathF.Sin(2 * time) * .14f };
            // A finger on it holds it still.
            do yield return Wait.Frame;
            while (touchEventData is { IsDown: true });
        }
        RemoveBlock();
    }
}
