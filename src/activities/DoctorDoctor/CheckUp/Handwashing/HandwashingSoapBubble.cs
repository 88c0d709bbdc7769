namespace Mobbi.DoctorDoctor;

/// <summary>
/// Soap bubble with a white centre and a blue rim. All rims are on a layer below the centres, so that overlapping bubbles merge into one
/// mass of foam.
/// </summary>
sealed class HandwashingSoapBubble : Component
{
    /// <summary>
    /// Maximum distance from a hand for a falling soap bubble to stick to it, in multiples of <see cref="CanvasPictures.CellSize"/>.
    /// </summary>
    const float bubbleMaxDistance = 1.85f;

    public UiRect blueBubble = null!;
    public UiRect whiteBubble = null!;
    public HandwashingController handwashingController = null!;

    Coroutine? scaling;
    Coroutine? dropping;

    /// <summary>Whether the soap bubble is visible and not popping.</summary>
    public bool IsAvailable { get; private set; }

    /// <summary>
    /// Position of the soap bubble relative to its parent. Also moves the rim and the centre, whose layers must have the same origin.
    /// </summary>
    public Vector2 LocalPosition
    {
        get => Rect.AnchoredPosition;
        set
        {
            whiteBubble.AnchoredPosition = value;
            blueBubble.AnchoredPosition = value;
            Rect.AnchoredPosition = value;
        }
    }

    UiRect Rect => this.Require<UiRect>();

    /// <summary>
    /// Reparents the soap bubble, and moves its rim and centre to other layers. The bubble keeps its position on the canvas.
    /// </summary>
    public void AttachTo(UiRect holder, UiRect blueLayer, UiRect whiteLayer)
    {
        var position = this.GetPositionIn(holder);
        Transform.SetParent(holder.Transform, keepWorld: false);
        blueBubble.Transform.SetParent(blueLayer.Transform, keepWorld: false);
        whiteBubble.Transform.SetParent(whiteLayer.Transform, keepWorld: false);
        LocalPosition = position;
    }

    /// <summary>Shows the soap bubble. It grows to its full size, and then wobbles.</summary>
    public void Spawn(float duration, float scaleMultiplier, float delay = 0)
    {
        ShowAllLayers(true);
        IsAvailable = true;
        SetScale(0);
        Restart(ref scaling, SwellAndWobble(duration, scaleMultiplier, delay));
    }

    /// <summary>Drops the soap bubble. On landing, it sticks to a nearby hand or pops.</summary>
    /// <param name="duration">Duration of the fall, in seconds.</param>
    /// <param name="heightInCells">Height of the fall, in multiples of <see cref="CanvasPictures.CellSize"/>.</param>
    public void Drop(float duration, float heightInCells)
    {
        var start = LocalPosition;
        float height = heightInCells * CanvasPictures.CellSize;
        Over(ref dropping, duration, t => LocalPosition = start - new Vector2(0, height * Easing.Quadratic.Out(t)), onComplete: Land);
    }

    /// <summary>Pops the soap bubble.</summary>
    public void Disappear()
    {
        if (!IsAvailable) return;
        IsAvailable = false;
        float startScale = blueBubble.GetScale();
        Over(ref scaling, seconds: .6f, t => SetScale(Blend.Lerp(startScale, .2f, Easing.Back.In(t))), () =>
        {
            handwashingController.SoapBubbles.Remove(this);
            DisableBubble();
        });
    }

    public void DisableBubble()
    {
        ShowAllLayers(false);
        IsAvailable = false;
    }

    void ShowAllLayers(bool isShown)
    {
        whiteBubble.SetShown(isShown);
        blueBubble.SetShown(isShown);
        this.SetShown(isShown);
    }

    void SetScale(float scale)
    {
        blueBubble.SetScale(scale);
        whiteBubble.SetScale(scale);
    }

    float GetDistanceTo(HandwashingHand hand) => Vector2.Distance(this.GetCanvasPosition(), hand.bubbleHandPosition.GetCanvasPosition());

    void Land()
    {
        var leftHand = handwashingController.leftHandwashingHand;
        var rightHand = handwashingController.rightHandwashingHand;
        var nearestHand = GetDistanceTo(leftHand) <= GetDistanceTo(rightHand) ? leftHand : rightHand;
        if (GetDistanceTo(nearestHand) <= bubbleMaxDistance) nearestHand.AddDispenserBubble(this);
        else Disappear();
    }

    IEnumerator<Wait> SwellAndWobble(float duration, float scale, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        yield return Over(duration, t => SetScale(scale * Easing.Circular.Out(t)));
        float cycles = 0;
        while (true)
        {
            float amplitude = handwashingController.IsRubbingState ? .35f : .1f;
            SetScale(scale + amplitude * MathF.Sin(MathF.Tau * cycles));
            yield return Wait.NextFrame;
            float frequency = handwashingController.IsRubbingState ? 1.25f : .5f;
            cycles += Time.Delta * frequency;
        }
    }
}
