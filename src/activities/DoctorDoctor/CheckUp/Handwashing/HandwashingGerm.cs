namespace Mobbi.DoctorDoctor;

/// <summary>Germ on a patient's hand. The player can flick it away, but it comes back until the hands are washed.</summary>
sealed class HandwashingGerm : AbstractTouchable
{
    /// <summary>Maximum duration of a flick that sends the germ flying, in seconds. A longer drag rubs the hand instead.</summary>
    const float flickTriggerTime = .2f;

    /// <summary>Minimum pointer movement in the last frame of a flick that sends the germ flying, in pixels.</summary>
    const float flickTriggerDistance = 8;

    public Texture[] germSprites = [];
    public UiImage image = null!;

    HandwashingGermController germController = null!;
    UiRect germPosition = null!;
    Coroutine? movement;
    Coroutine? scaling;

    /// <summary>Angle around which the germ rocks back and forth, in degrees.</summary>
    float baseRotation;

    float dragTime;

    // Pointer delta of the last drag event, in pixels. Stored because the pointer often does not move in the frame in which it is released.
    Vector2 lastPointerMovement;

    public bool isDying { get; private set; }

    UiRect rect => this.Require<UiRect>();

    public void Initialize(HandwashingGermController newGermController, UiRect position)
    {
        germController = newGermController;
        germPosition = position;
        SpawnGerm();
    }

    /// <summary>Makes the germ shrink, and then destroys it.</summary>
    public void Kill()
    {
        isDying = true;
        // Lets touches reach the hand behind the germ. A drag of the germ would end when the germ is destroyed.
        image.ReceivesTouches = false;
        Restart(ref scaling, this.Grow(from: this.GetScale(), to: .35f, arc: .75f, seconds: .8f, () =>
        {
            germController.Germs.Remove(this);
            Object.Destroy();
        }, Easing.Back.In));
    }

    protected override void OnUpdate() => dragTime += Time.Delta;

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        dragTime = 0;
        lastPointerMovement = default;
    }

    protected override void HandleTap()
    {
        image.ShakeForAttention(30);
        germController.hand.RubBriefly();
    }

    /// <summary>Transfers a long drag to the hand below the germ, so that the player can rub the hand there.</summary>
    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        lastPointerMovement = eventData.Delta;
        if (dragTime <= flickTriggerTime) return;
        CancelDrag();
        germController.hand.TransferDrag(eventData);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        bool isFlick = dragTime <= flickTriggerTime && lastPointerMovement.Length() >= flickTriggerDistance;
        if (isFlick && !isDying) Restart(ref movement, FlyAwayAndReturn(lastPointerMovement));
    }

    void SpawnGerm()
    {
        image.Texture = GameRandom.Pick(germSprites);
        image.Transform.LocalScale = new(CanvasPictures.RandomSign(), 1, 1);
        image.SetShown(true);
        baseRotation = 15 * CanvasPictures.RandomSign();
        rect.AnchoredPosition = germPosition.GetPositionIn(germController);
        movement = RunCoroutine(ClingToHand());
        float baseScale = GameRandom.Range(.65f, 1);
        float twist = 35 * CanvasPictures.RandomSign();
        Over(ref scaling, seconds: .3f, t =>
        {
            this.SetScale(ArcTween.Lerp(0, baseScale, .4f, t));
            this.SetTilt(baseRotation + twist * ArcTween.HalfSine(2 * t));
        });
    }

    /// <summary>Endless coroutine that makes the rocking germ follow its position on the moving hand.</summary>
    IEnumerator<Wait> ClingToHand()
    {
        const float FollowRate = 10;
        float frequency = GameRandom.Range(6, 11) * .1f;
        float rockingAngle = 10 * CanvasPictures.RandomSign();
        float cycles = 0;
        while (true)
        {
            if (!IsDragging)
            {
                var target = germPosition.GetPositionIn(germController);
                rect.AnchoredPosition = Blend.Lerp(rect.AnchoredPosition, target, FollowRate * Time.Delta);
                this.SetTilt(baseRotation + rockingAngle * MathF.Sin(MathF.Tau * cycles));
            }
            yield return Wait.NextFrame;
            cycles += Time.Delta * frequency;
        }
    }

    IEnumerator<Wait> FlyAwayAndReturn(Vector2 pointerMovement)
    {
        const float Distance = 250;
        var start = rect.AnchoredPosition;
        var end = start + Distance * pointerMovement.Normalized();
        float arcHeight = Math.Clamp(2.5f * pointerMovement.Length(), 100, 200);
        float startScale = this.GetScale();
        yield return Over(.45f, t =>
        {
            rect.AnchoredPosition = ArcTween.Lerp(start, end, new(0, arcHeight), t);
            this.SetScale(Blend.Lerp(startScale, .15f, t));
        });
        image.SetShown(false);
        yield return Wait.Seconds(GameRandom.Range(.4f, .8f));
        if (!isDying) SpawnGerm();
    }
}
