namespace Mobbi.UnderTheSea;

/// <summary>A block of whale food. Let go, it rises to the surface and drifts out of the picture.</summary>
public sealed class FeedingBlock : Component, IPointerDown, IPointerUp, IPointerClick, IDragBegin
{
    const float zDragPos = -4.2f, floorLevel = -6, RiseSpeed = .75f, DriftSpeed = .2f;

    public WhaleFood Food = null!;
    public Renderer blockRenderer = null!;
    public KeyCurve scaleAnimation = SeaEffects.Grow;
    public SoundClip spawnClip = SeaSounds.Blub();
    public float surfaceLevel = 5, endScale = 1.155f;

    // It is dragged, or it rises and drifts: never both.
    readonly RunToken moves = new();
    PointerEvent? touchEventData;

    public event Action<FeedingBlock>? Removed;

    public void BlockSpawnClick() => ReleaseDrift();

    public void BlockSpawnDrag(PointerEvent finger)
    {
        OnPointerDown(finger);
        OnDragBegin(finger);
    }

    public void OnPointerDown(PointerEvent finger) => touchEventData = finger;

    public void OnPointerUp(PointerEvent finger)
    {
        if (finger == touchEventData) touchEventData = null;
    }

    public void OnPointerClick(PointerEvent finger)
    {
        if (finger.IsDragging) return;
        Run(Swimming.Gurgle(Food.aSource, spawnClip, 4));
        Food.pSystem.PlayCopy(Transform.Position + new Vector3(0, -.1f, .2f), on: Transform);
        ReleaseDrift();
    }

    public void OnDragBegin(PointerEvent finger) => Run(DragCoroutine(finger));

    public void RemoveBlock()
    {
        Removed?.Invoke(this);
        Object.Destroy();
    }

    protected override void OnStarted() =>
        Over(.75f, share => Transform.LocalScale = new(endScale * scaleAnimation.At(share)));

    void ReleaseDrift() => Run(RiseAndDrift());

    IEnumerator<Wait> DragCoroutine(PointerEvent finger)
    {
        var (run, sea, plane) = (moves.Next(), SnapHappySeaController.Instance, DragPlane.Through(Transform.Position));
        var offset = Transform.Position - finger.PointOn(plane);
        while (finger == touchEventData && run.IsNewest)
        {
            sea.AdultWhaleCameoRef?.SetFeedingBlock(this);
            var place = finger.PointOn(plane) + offset;
            Transform.Position = new(place.X, Math.Clamp(place.Y, floorLevel, surfaceLevel), zDragPos);
            yield return Wait.Frame;
        }
        sea.AdultWhaleCameoRef?.SetFeedingBlock(null);
        if (run.IsNewest) ReleaseDrift();
    }

    IEnumerator<Wait> RiseAndDrift()
    {
        var run = moves.Next();
        while (run.IsNewest && Transform.Position.Y < surfaceLevel)
        {
            Transform.Position += new Vector3(0, RiseSpeed * Time.Delta, 0);
            yield return Wait.Frame;
        }
        float way = Transform.Position.X <= Camera.Of(this).Transform.Position.X ? -1 : 1;
        for (float time = 0; run.IsNewest && blockRenderer.IsVisible; time += Time.Delta)
        {
            Transform.Position =
                Transform.Position.Add(x: way * DriftSpeed * Time.Delta) with { Y = surfaceLevel + MathF.Sin(2 * time) * .14f };
            // A finger on it holds it still.
            do yield return Wait.Frame;
            while (touchEventData is { IsDown: true } && run.IsNewest);
        }
        if (run.IsNewest) RemoveBlock();
    }
}
