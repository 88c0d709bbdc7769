using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>
/// Base class for the patients in 2D treatment games. The image of an ailment and the slot for its treatment have the same index.
/// </summary>
public abstract class AbstractPatient : Component
{
    /// <summary>
    /// Maximum distance between a treatment and a slot on the patient for the treatment to be applied, in grid cells
    /// (<see cref="CanvasPictures.CellSize"/>).
    /// </summary>
    const float TreatmentRange = 1.1f;

    /// <summary>
    /// Maximum distance between a bandage and a slot on the patient for the bandage to be applied, in grid cells
    /// (<see cref="CanvasPictures.CellSize"/>).
    /// </summary>
    const float BandageRange = 2.2f;

    const float CreamSeconds = 10;
    const float DropSeconds = 8.3f;
    const float MedicineSeconds = 10.3f;
    const float SwallowSeconds = .3f;
    const int InitialSpotCount = 3;
    const int ShownScrapeCount = 3;

    public PatientAnimation patientAnimation = null!;
    public List<UiImage> bandages = [];
    public List<UiImage> fractures = [];
    public List<UiImage> plasters = [];
    public List<UiImage> scrapes = [];
    public List<UiImage> spots = [];
    public List<UiImage> creams = [];
    public List<UiImage> eyes = [];
    public List<UiImage> drops = [];
    public List<UiImage> medicines = [];
    public UiImage nauseaFace = null!;
    public UiImage mouthOpen = null!;
    public UiImage mouthClosed = null!;

    /// <summary>Time for a spot on the patient's skin to fade once cream is applied, in seconds.</summary>
    public float spotFadeSeconds = 3.3f;

    readonly ImageAnimations animations;
    readonly Dressings dressings;
    int spotCount;

    // Number of doses of medicine that the patient still has to swallow.
    int mouthCount;

    // Whether the patient shows the happy face. Set with a delay after the last ailment is cured.
    bool looksWell;

    protected AbstractPatient()
    {
        animations = new(this);
        dressings = new(animations);
    }

    protected int SoreEyeCount { get; set; }

    public Ailment AilmentId { get; private set; } = Ailment.Scrapes;

    public bool IsCured => AilmentId switch
    {
        Ailment.Eyes => SoreEyeCount < 1,
        Ailment.Nausea => mouthCount < 1,
        Ailment.Spots => spotCount < 1,
        Ailment.Scrapes => !scrapes.Exists(CanvasPictures.IsShown),
        _ => !fractures.Exists(CanvasPictures.IsShown),
    };

    /// <summary>
    /// Resets the patient by removing all ailments and treatments, including treatments that are still fading or flying away.
    /// </summary>
    public virtual void Init()
    {
        StopCoroutines();
        ResetDressings();
        HideImages();
        SetLooksWell(false);
        spotCount = InitialSpotCount;
        SoreEyeCount = eyes.Count;
        mouthCount = 1;
    }

    void ResetDressings()
    {
        foreach (var dressing in bandages.Concat(plasters))
        {
            dressings.Add(dressing);
            dressings.ResetPose(dressing);
        }
    }

    void HideImages()
    {
        UiImage[] images =
        [
            .. dressings.Images, .. fractures, .. scrapes, .. eyes, .. spots, .. creams, .. drops, .. medicines, nauseaFace, mouthOpen,
        ];
        foreach (var image in images)
        {
            image.Alpha = 1;
            image.SetShown(false);
        }
    }

    public void SetAilment(Ailment ailment)
    {
        AilmentId = ailment;
        foreach (var mark in GetMarks(ailment)) mark.SetShown(true);
    }

    /// <summary>Shows the happy face of a cured patient.</summary>
    public virtual void Smile() => SetLooksWell(true);

    /// <summary>Opens the patient's mouth for medicine. Has no effect if the patient needs no more medicine.</summary>
    public virtual void PrepareForMedicine()
    {
        if (mouthCount < 1) return;
        mouthOpen.SetShown(true);
        mouthClosed.SetShown(false);
    }

    /// <summary>Applies a treatment to the patient at the treatment's current position.</summary>
    /// <returns>Whether the treatment was close enough to one of the patient's slots to be applied.</returns>
    public bool TreatWith(Treatment treatment) => treatment.Id switch
    {
        Ailment.Eyes => TreatWithDrops(treatment),
        Ailment.Nausea => TreatWithMedicine(treatment),
        Ailment.Spots => TreatWithCream(treatment),
        Ailment.Scrapes => TreatWithPlaster(treatment),
        _ => TreatWithBandage(treatment),
    };

    /// <summary>Removes the plaster closest to a canvas position and returns its image. Returns null if no plaster is in range.</summary>
    public UiImage? PickUpPlaster(Vector2 position)
    {
        var plaster = TreatmentSlots.FindClosest(plasters.Where(CanvasPictures.IsShown), position, TreatmentRange);
        plaster?.SetShown(false);
        return plaster;
    }

    /// <summary>Pulls all bandages and plasters off the patient with the vacuum cleaner. The injuries below them stay healed.</summary>
    public void RemoveDressings() => dressings.PullOffAll();

    /// <summary>
    /// Returns the images to show for an ailment: one random image for sore eyes and fractures, a few random scrapes, or all spots.
    /// </summary>
    protected virtual IEnumerable<UiImage> GetMarks(Ailment ailment) => ailment switch
    {
        Ailment.Eyes => [GameRandom.Pick(eyes)],
        Ailment.Nausea => [nauseaFace],
        Ailment.Spots => spots,
        Ailment.Scrapes => scrapes.OrderBy(static _ => GameRandom.NextValue).Take(ShownScrapeCount),
        _ => [GameRandom.Pick(fractures)],
    };

    /// <summary>Returns whether the patient swallows medicine applied to the given slot. If not, the medicine has no effect.</summary>
    protected virtual bool CanSwallow(int slot) => true;

    /// <summary>Called when eye drops have been applied to the patient.</summary>
    protected abstract void HandleDrops();

    /// <summary>Called when a bandage has been applied to the patient.</summary>
    /// <param name="bandage">Image of the bandage. It has the same index as the image of the injury.</param>
    protected virtual void HandleBandage(UiImage bandage) { }

    protected bool IsFading(UiImage image) => animations.IsRunning(image);

    protected void FadeOut(UiImage image, float seconds) => animations.FadeOut(image, seconds);

    void SetLooksWell(bool isWell)
    {
        looksWell = isWell;
        CloseMouth();
    }

    // Hides the image of the open mouth. The happy face of a cured patient already includes a mouth.
    void CloseMouth()
    {
        mouthOpen.SetShown(false);
        mouthClosed.SetShown(!looksWell);
    }

    bool TreatWithPlaster(Treatment treatment)
    {
        if (TreatmentSlots.ShowClosest(plasters, treatment.GetCanvasPosition(), TreatmentRange) is not { } plaster) return false;
        plaster.Texture = treatment.DraggingSprite;
        dressings.ResetPose(plaster);
        bool hasOwnTilt = !plaster.Transform.LocalRotation.IsIdentity;
        if (!hasOwnTilt) plaster.Transform.LocalRotation = treatment.treatmentImage.Transform.LocalRotation;
        scrapes[plasters.IndexOf(plaster)].SetShown(false);
        return true;
    }

    bool TreatWithBandage(Treatment treatment)
    {
        if (TreatmentSlots.ShowClosest(bandages, treatment.GetCanvasPosition(), BandageRange) is not { } bandage) return false;
        dressings.ResetPose(bandage);
        bandage.Alpha = 1;
        fractures[bandages.IndexOf(bandage)].SetShown(false);
        HandleBandage(bandage);
        return true;
    }

    bool TreatWithCream(Treatment treatment)
    {
        if (TreatmentSlots.ShowClosest(creams, treatment.GetCanvasPosition(), TreatmentRange) is not { } cream) return false;
        cream.Texture = treatment.DraggingSprite;
        FadeOut(cream, CreamSeconds);
        CureSpot(spots[creams.IndexOf(cream)]);
        return true;
    }

    /// <summary>Fades out a spot on the patient's skin. Has no effect if the spot is hidden or already fading.</summary>
    void CureSpot(UiImage spot)
    {
        if (!spot.IsShown() || IsFading(spot)) return;
        spotCount--;
        FadeOut(spot, spotFadeSeconds);
    }

    bool TreatWithDrops(Treatment treatment)
    {
        if (ShowSplash(drops, treatment, DropSeconds) is null) return false;
        HandleDrops();
        return true;
    }

    bool TreatWithMedicine(Treatment treatment)
    {
        if (ShowSplash(medicines, treatment, MedicineSeconds) is not { } splash) return false;
        if (CanSwallow(medicines.IndexOf(splash)) && mouthCount > 0) Swallow();
        return true;
    }

    /// <summary>
    /// Shows the splash of a poured treatment on the patient for the given time, and returns its image. Returns null if no slot is in
    /// range.
    /// </summary>
    UiImage? ShowSplash(List<UiImage> slots, Treatment treatment, float seconds)
    {
        // The treatment lands slightly below the spout.
        var position = treatment.PourOrigin - new Vector2(0, .2f);
        if (TreatmentSlots.ShowClosest(slots, position, TreatmentRange) is not { } splash) return null;
        if (treatment.TreatmentSprite is { } texture) splash.Texture = texture;
        FadeOut(splash, seconds);
        return splash;
    }

    void Swallow()
    {
        mouthCount--;
        FadeOut(mouthOpen, SwallowSeconds);
        FadeOut(nauseaFace, SwallowSeconds);
        After(SwallowSeconds, CloseMouth);
    }
}
