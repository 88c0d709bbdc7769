using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>
/// Treatment in the medicine case, such as a plaster or a bottle of medicine. It follows the finger, and bottles pour. After it is applied,
/// a new one appears in the case. If it misses the patient, it flies back.
/// </summary>
public sealed class Treatment : AbstractTouchable
{
    /// <summary>Maximum distance from the tipping point at which a bottle pours, in steps (<see cref="CanvasPictures.Step"/>).</summary>
    const float tippingTrigger = 11.25f;

    static readonly Tint inActiveColour = new(.7843137f, .7843137f, .7843137f);

    public Ailment Id;
    public Texture idleSprite = null!;
    public Texture[] varietySprites = [];
    public Texture[] varietySplats = [];
    public Colour[] varietyColours = [];

    /// <summary>Particle system at the spout of a bottle, or null for other treatments.</summary>
    public ParticleSystem? tippingTreatments;

    public float pourRate = 24;
    public UiImage emptyImage = null!;
    public UiImage treatmentImage = null!;
    public int minRandomRotation;
    public int maxRandomRotation;
    public string sfxAddTreatment = "";

    Coroutine? flight;

    /// <summary>Room of the treatment. The room sets this property itself.</summary>
    public ITreatmentRoom Room { get; internal set; } = null!;

    public bool isTipper => tippingTreatments is not null;
    public bool IsPouring { get; private set; }
    public Texture DraggingSprite { get; private set; } = null!;
    public Texture? TreatmentSprite { get; private set; }

    /// <summary>Position of the bottle's spout, in steps.</summary>
    public Vector2 TippingOrigin => tippingTreatments!.PositionInSteps();

    UiRect treatmentRect => this.Require<UiRect>();

    public void SetActive() => treatmentImage.Colour = Tint.White;

    public void SetInactive()
    {
        if (IsDragging) return;
        ResetTreatmentLocation();
        treatmentImage.Colour = inActiveColour;
    }

    public void SetTransitionAwayState()
    {
        ResetTreatmentLocation();
        SetActive();
    }

    /// <summary>Puts the treatment back into the case at once, without an animation.</summary>
    public void ResetTreatmentLocation()
    {
        flight?.Stop();
        Pour(false);
        treatmentRect.AnchoredPosition = default;
        treatmentImage.Texture = idleSprite;
    }

    /// <summary>Moves the treatment to a position on the screen. A bottle near the tipping point starts to pour.</summary>
    /// <param name="pixel">Position on the screen, in pixels.</param>
    public void SetToPosition(Vector2 pixel)
    {
        if (treatmentRect.Holder().ToLocal(pixel) is not { } point) return;
        flight?.Stop();
        treatmentRect.AnchoredPosition = point;
        treatmentImage.Texture = DraggingSprite;
        bool tips = isTipper && Vector2.Distance(Room.TippingPoint.PositionInSteps(), this.PositionInSteps()) < tippingTrigger;
        if (tips && !IsPouring) Room.PlayAudio(sfxAddTreatment);
        Pour(tips);
    }

    public void NewTreatment()
    {
        SetRandomVariety();
        // A plaster in the case looks as it will look on the patient.
        if (Id == Ailment.Scrapes)
        {
            idleSprite = DraggingSprite;
            emptyImage.Texture = idleSprite;
        }
        ResetTreatmentLocation();
        if (maxRandomRotation <= minRandomRotation) return;
        int angle = Chance.Range(minRandomRotation, maxRandomRotation);
        emptyImage.Tilt(angle);
        treatmentImage.Tilt(angle);
    }

    public void ReturnTreatment(float duration)
    {
        Pour(false);
        Restart(ref flight, treatmentRect.Sway(default, new(0, 50), duration, () => treatmentImage.Texture = idleSprite));
    }

    public void SetRandomVariety()
    {
        int i = Chance.Range(0, varietySprites.Length);
        DraggingSprite = varietySprites[i];
        TreatmentSprite = varietySplats.ElementAtOrDefault(i);
        tippingTreatments?.StartColours = [varietyColours[i]];
    }

    public void SetDraggingTreatmentSprite(Texture sprite)
    {
        DraggingSprite = sprite;
        idleSprite = sprite;
        treatmentImage.Texture = sprite;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        NewTreatment();
    }

    protected override void HandleTap()
    {
        TakeUp();
        treatmentImage.ShakeForAttention(12);
    }

    protected override void HandleDragBegin(PointerEvent eventData) => TakeUp();
    protected override void HandleDragUpdate(PointerEvent eventData) => SetToPosition(eventData.Position);

    void TakeUp()
    {
        SetActive();
        treatmentImage.Texture = DraggingSprite;
        Transform.Parent!.MoveToFront();
    }

    void Pour(bool isOn)
    {
        IsPouring = isOn;
        tippingTreatments?.Rate = isOn ? pourRate : 0;
    }
}
