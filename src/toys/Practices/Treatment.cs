using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>
/// Draggable treatment from the medicine case, such as a plaster or a medicine bottle. Once applied to the patient, it is replaced with a
/// new one in the case. If it misses the patient, it flies back.
/// </summary>
public sealed class Treatment : AbstractTouchable
{
    /// <summary>
    /// Maximum distance from the tipping point for a medicine bottle to pour, in grid cells (<see cref="CanvasPictures.CellSize"/>).
    /// </summary>
    const float MaxPourDistance = 11.25f;

    const float InactiveBrightness = .7843137f;

    static readonly RgbaColour inactiveColour = new(InactiveBrightness, InactiveBrightness, InactiveBrightness);

    /// <summary>Ailment that the treatment cures.</summary>
    public Ailment Id;

    public Texture idleSprite = null!;
    public Texture[] varietySprites = [];
    public Texture[] varietySplats = [];
    public Colour[] varietyColours = [];

    /// <summary>Particle system at the spout of a medicine bottle, or null for other treatments.</summary>
    public ParticleSystem? pourParticles;

    public float pourRate = 24;
    public UiImage emptyImage = null!;
    public UiImage treatmentImage = null!;
    public int minRandomRotation;
    public int maxRandomRotation;
    public string sfxAddTreatment = "";

    Coroutine? returnMovement;

    /// <summary>Treatment room that the treatment belongs to, set by the room itself.</summary>
    public ITreatmentRoom Room { get; internal set; } = null!;

    /// <summary>Coroutine that applies the treatment at regular intervals while the player holds it, or null.</summary>
    internal Coroutine? Applying { get; set; }

    public bool CanPour => pourParticles is not null;
    public bool IsPouring { get; private set; }
    public Texture DraggingSprite { get; private set; } = null!;
    public Texture? TreatmentSprite { get; private set; }

    /// <summary>Position of the bottle's spout, in grid cells (<see cref="CanvasPictures.CellSize"/>).</summary>
    public Vector2 PourOrigin => pourParticles!.GetCanvasPosition();

    UiRect Rect => this.Require<UiRect>();

    public void SetActive() => treatmentImage.Colour = RgbaColour.White;

    /// <summary>Returns the treatment to the medicine case and darkens it. Has no effect while the treatment is dragged.</summary>
    public void SetInactive()
    {
        if (IsDragging) return;
        ResetTreatmentLocation();
        treatmentImage.Colour = inactiveColour;
    }

    /// <summary>
    /// Returns the treatment to the medicine case at its normal brightness. Called when the player or the patient leaves the treatment
    /// room.
    /// </summary>
    public void SetTransitionAwayState()
    {
        ResetTreatmentLocation();
        SetActive();
    }

    /// <summary>Returns the treatment to the medicine case instantly, without an animation.</summary>
    public void ResetTreatmentLocation()
    {
        returnMovement?.Stop();
        SetPouring(false);
        Rect.AnchoredPosition = default;
        ShowIdleSprite();
    }

    void ShowIdleSprite() => treatmentImage.Texture = idleSprite;

    /// <summary>Moves the treatment to a screen position. A medicine bottle near the tipping point starts to pour.</summary>
    /// <param name="screenPosition">Position in pixels.</param>
    public void MoveToScreenPosition(Vector2 screenPosition)
    {
        if (Rect.GetHolder().PixelToLocal(screenPosition) is not { } point) return;
        returnMovement?.Stop();
        Rect.AnchoredPosition = point;
        treatmentImage.Texture = DraggingSprite;
        UpdatePouring();
    }

    /// <summary>Replaces the applied treatment with a new one in the medicine case, possibly in another variant.</summary>
    public void NewTreatment()
    {
        SetRandomVariety();
        bool isPlaster = Id == Ailment.Scrapes;
        if (isPlaster) ShowVarietyInCase();
        ResetTreatmentLocation();
        TiltRandomly();
    }

    // Shows the selected variant of a plaster in the medicine case, so that it looks the same there as on the patient.
    void ShowVarietyInCase()
    {
        idleSprite = DraggingSprite;
        emptyImage.Texture = idleSprite;
    }

    void TiltRandomly()
    {
        if (maxRandomRotation <= minRandomRotation) return;
        int angle = GameRandom.Range(minRandomRotation, maxRandomRotation);
        emptyImage.SetTilt(angle);
        treatmentImage.SetTilt(angle);
    }

    /// <summary>Makes the treatment fly back to the medicine case.</summary>
    /// <param name="duration">Duration of the flight, in seconds.</param>
    public void ReturnTreatment(float duration)
    {
        SetPouring(false);
        Vector2 swayOffset = new(0, 50);
        Restart(ref returnMovement, Rect.Sway(default, swayOffset, duration, ShowIdleSprite));
    }

    /// <summary>Switches to a random variant of the treatment, which determines its images and the colour of the medicine.</summary>
    public void SetRandomVariety()
    {
        int variety = GameRandom.Range(0, varietySprites.Length);
        DraggingSprite = varietySprites[variety];
        TreatmentSprite = varietySplats.ElementAtOrDefault(variety);
        pourParticles?.StartColourChoices = [varietyColours[variety]];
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
        PickUp();
        treatmentImage.ShakeForAttention(12);
    }

    protected override void HandleDragBegin(PointerEvent eventData) => PickUp();
    protected override void HandleDragUpdate(PointerEvent eventData) => MoveToScreenPosition(eventData.Position);

    void PickUp()
    {
        SetActive();
        treatmentImage.Texture = DraggingSprite;
        Transform.Parent!.MoveToFront();
    }

    // Starts to pour a medicine bottle that is close enough to the patient, and stops pouring any other.
    void UpdatePouring()
    {
        float distanceToPatient = Vector2.Distance(Room.TippingPoint.GetCanvasPosition(), this.GetCanvasPosition());
        bool isTipped = CanPour && distanceToPatient < MaxPourDistance;
        if (isTipped && !IsPouring) Room.PlayAudio(sfxAddTreatment);
        SetPouring(isTipped);
    }

    void SetPouring(bool isOn)
    {
        IsPouring = isOn;
        pourParticles?.Rate = isOn ? pourRate : 0;
    }
}
