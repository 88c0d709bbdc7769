namespace Mobbi.DoctorDoctor;

/// <summary>Clings to its spot on a hand. Flicked away, it comes back: only washing gets rid of it.</summary>
sealed class HandwashingGerm : AbstractTouchable
{
    const float flickTriggerTime = .2f;
    const float flickTriggerDistance = 8;

    public Texture[] germSprites = [];
    public UiImage image = null!;

    HandwashingGermController germController = null!;
    UiRect germPosition = null!;
    Coroutine? movement;
    Coroutine? scaling;
    float baseRotation;
    float dragTime;

    // A finger often rests in the very frame in which it is lifted.
    Vector2 lastMove;

    public bool isDying { get; private set; }

    UiRect rect => this.Require<UiRect>();

    public void Initialize(HandwashingGermController newGermController, UiRect position)
    {
        germController = newGermController;
        germPosition = position;
        SpawnGerm();
    }

    public void Kill()
    {
        isDying = true;
        Restart(ref scaling, this.Grow(this.Scale(), .35f, .75f, .8f, () =>
        {
            germController.Germs.Remove(this);
            Object.Destroy();
        }, Easing.Back.In));
    }

    protected override void OnUpdate() => dragTime += Time.Delta;

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        dragTime = 0;
        lastMove = default;
    }

    protected override void HandleTap()
    {
        image.ShakeForAttention(30);
        germController.hand.RubBriefly();
    }

    /// <summary>Whoever rubs means the hand, also where a germ sits.</summary>
    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        lastMove = eventData.Delta;
        if (dragTime <= flickTriggerTime) return;
        CancelDrag();
        germController.hand.TransferDrag(eventData);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        if (!isDying && dragTime <= flickTriggerTime && lastMove.Length() >= flickTriggerDistance)
            Restart(ref movement, Flick(lastMove));
    }

    void SpawnGerm()
    {
        image.Texture = Chance.Pick(germSprites);
        image.Transform.LocalScale = new(CanvasPictures.RandomSign(), 1, 1);
        image.SetShown(true);
        baseRotation = 15 * CanvasPictures.RandomSign();
        rect.AnchoredPosition = germPosition.PositionIn(germController);
        movement = Run(Cling());
        float baseScale = Chance.Range(.65f, 1);
        float twist = 35 * CanvasPictures.RandomSign();
        Over(ref scaling, .3f, t =>
        {
            this.SetScale(ArcTween.Lerp(0, baseScale, .4f, t));
            this.Tilt(baseRotation + twist * ArcTween.HalfSine(2 * t));
        });
    }

    IEnumerator<Wait> Cling()
    {
        float speed = Chance.Range(6, 11) * .1f;
        float rocking = 10 * CanvasPictures.RandomSign();
        for (float time = 0; ; time += Time.Delta * speed)
        {
            if (!IsDragging)
            {
                rect.AnchoredPosition = Blend.Lerp(rect.AnchoredPosition, germPosition.PositionIn(germController), 10 * Time.Delta);
                this.Tilt(baseRotation + rocking * MathF.Sin(MathF.Tau * time));
            }
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> Flick(Vector2 direction)
    {
        var start = rect.AnchoredPosition;
        float height = Math.Clamp(2.5f * direction.Length(), 100, 200);
        float size = this.Scale();
        yield return Over(.45f, t =>
        {
            rect.AnchoredPosition = ArcTween.Lerp(start, start + 250 * direction.Normalized(), new(0, height), t);
            this.SetScale(Blend.Lerp(size, .15f, t));
        });
        image.SetShown(false);
        yield return Wait.Seconds(Chance.Range(.4f, .8f));
        if (!isDying) SpawnGerm();
    }
}
