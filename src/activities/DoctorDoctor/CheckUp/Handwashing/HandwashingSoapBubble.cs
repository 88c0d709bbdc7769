namespace Mobbi.DoctorDoctor;

/// <summary>A bubble of foam. All blue rims lie below all white middles, so that bubbles melt into one heap.</summary>
sealed class HandwashingSoapBubble : Component
{
    const float bubbleMaxDistance = 1.85f;

    public UiRect blueBubble = null!;
    public UiRect whiteBubble = null!;
    public HandwashingController handwashingController = null!;

    Coroutine? scaling;
    Coroutine? dropping;

    /// <summary>It is there to be popped.</summary>
    public bool IsAvailable { get; private set; }

    /// <summary>On what it hangs on; its layers count from the same point.</summary>
    public Vector2 LocalPosition
    {
        get => this.Require<UiRect>().AnchoredPosition;
        set => this.Require<UiRect>().AnchoredPosition = blueBubble.AnchoredPosition = whiteBubble.AnchoredPosition = value;
    }

    /// <summary>Goes along with something else from where it is.</summary>
    public void AttachTo(UiRect holder, UiRect blueLayer, UiRect whiteLayer)
    {
        var position = this.PositionIn(holder);
        Transform.SetParent(holder.Transform, keepWorld: false);
        blueBubble.Transform.SetParent(blueLayer.Transform, keepWorld: false);
        whiteBubble.Transform.SetParent(whiteLayer.Transform, keepWorld: false);
        LocalPosition = position;
    }

    public void Spawn(float duration, float scaleMultiplier, float delay = 0)
    {
        Show(true);
        GrowTo(0);
        Restart(ref scaling, SwellAndWobble(duration, scaleMultiplier, delay));
    }

    public void Drop(float duration, float steps)
    {
        var from = LocalPosition;
        Over(ref dropping, duration,
            t => LocalPosition = from - new Vector2(0, steps * CanvasPictures.Step * Easing.Quadratic.Out(t)), Land);
    }

    public void Disappear()
    {
        if (!IsAvailable) return;
        IsAvailable = false;
        float from = blueBubble.Scale();
        Over(ref scaling, .6f, t => GrowTo(Blend.Lerp(from, .2f, Easing.Back.In(t))), () =>
        {
            handwashingController.SoapBubbles.Remove(this);
            DisableBubble();
        });
    }

    public void DisableBubble() => Show(false);

    void Show(bool isShown) => IsAvailable = Object.IsActive = blueBubble.Object.IsActive = whiteBubble.Object.IsActive = isShown;

    void GrowTo(float size)
    {
        blueBubble.SetScale(size);
        whiteBubble.SetScale(size);
    }

    float DistanceTo(HandwashingHand hand) => Vector2.Distance(this.PositionInSteps(), hand.bubbleHandPosition.PositionInSteps());

    void Land()
    {
        var left = handwashingController.leftHandwashingHand;
        var right = handwashingController.rightHandwashingHand;
        var nearer = DistanceTo(left) <= DistanceTo(right) ? left : right;
        if (DistanceTo(nearer) <= bubbleMaxDistance) nearer.AddDispenserBubble(this);
        else Disappear();
    }

    IEnumerator<Wait> SwellAndWobble(float duration, float size, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        yield return Over(duration, t => GrowTo(size * Easing.Circular.Out(t)));
        for (float time = 0; ; time += Time.Delta * (handwashingController.IsRubbingState ? 1.25f : .5f))
        {
            GrowTo(size + (handwashingController.IsRubbingState ? .35f : .1f) * MathF.Sin(MathF.Tau * time));
            yield return Wait.Frame;
        }
    }
}
