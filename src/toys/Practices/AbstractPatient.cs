using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>
/// Base class for the patients of treatment games. A patient is a flat picture with images of all ailments, and with slots to which
/// treatments are applied. Each slot belongs to the ailment image with the same index.
/// </summary>
public abstract class AbstractPatient : Component
{
    /// <summary>
    /// Maximum distance between a treatment and the slot to which it is applied, in steps (<see cref="CanvasPictures.StepLength"/>).
    /// </summary>
    const float TreatmentRange = 1.1f;

    /// <summary>
    /// Maximum distance between a bandage and the slot to which it is applied, in steps (<see cref="CanvasPictures.StepLength"/>).
    /// </summary>
    const float BandageRange = 2.2f;

    const float OffscreenY = 1750;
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

    /// <summary>Time that a spot on the patient's skin takes to fade under the cream, in seconds.</summary>
    public float spotFadeSeconds = 3.3f;

    protected readonly Dictionary<UiImage, Coroutine> fades = [];
    readonly Dictionary<UiImage, (Vector2 Position, Quaternion Rotation)> dressingPoses = [];
    int spotCount;
    int mouthCount;

    // Whether the patient shows the happy face, which happens some time after the last ailment is cured.
    bool looksWell;

    protected int SoreEyesCount { get; set; }

    public Ailment AilmentId { get; private set; } = Ailment.Scrapes;

    public bool IsCured => AilmentId switch
    {
        Ailment.Eyes => SoreEyesCount < 1,
        Ailment.Nausea => mouthCount < 1,
        Ailment.Spots => spotCount < 1,
        Ailment.Scrapes => !scrapes.Exists(CanvasPictures.IsShown),
        _ => !fractures.Exists(CanvasPictures.IsShown),
    };

    /// <summary>Returns the index of the ailment image closest to the pointer, or -1 if no image is in range.</summary>
    /// <param name="onlyShown">Whether to ignore hidden images.</param>
    /// <param name="checkRange">Maximum distance, in steps (<see cref="CanvasPictures.StepLength"/>).</param>
    public static int FindClosest(Vector2 pointer, List<UiImage> ailments, bool onlyShown, float checkRange)
    {
        int closest = -1;
        float closestDistance = checkRange;
        foreach (var (i, image) in ailments.Index())
        {
            if (onlyShown && !image.IsShown()) continue;
            float distance = Vector2.Distance(pointer, image.GetCanvasPosition());
            if (distance < closestDistance)
            {
                closest = i;
                closestDistance = distance;
            }
        }
        return closest;
    }

    /// <summary>Removes all ailments and treatments from the patient, including treatments that are fading or flying away.</summary>
    public virtual void Init()
    {
        StopCoroutines();
        foreach (var dressing in bandages.Concat(plasters))
        {
            dressingPoses.TryAdd(dressing, (dressing.Rect.AnchoredPosition, dressing.Transform.LocalRotation));
            ResetPose(dressing);
        }
        UiImage[] images =
        [
            .. dressingPoses.Keys, .. fractures, .. scrapes, .. eyes, .. spots, .. creams, .. drops, .. medicines, nauseaFace, mouthOpen,
        ];
        foreach (var image in images)
        {
            image.Alpha = 1;
            image.SetShown(false);
        }
        looksWell = false;
        CloseMouth();
        spotCount = InitialSpotCount;
        SoreEyesCount = eyes.Count;
        mouthCount = 1;
    }

    public void SetAilment(Ailment ailment)
    {
        AilmentId = ailment;
        foreach (var mark in GetMarks(ailment)) mark.SetShown(true);
    }

    /// <summary>Shows the happy face of a cured patient.</summary>
    public virtual void Smile()
    {
        looksWell = true;
        CloseMouth();
    }

    public void PrepareForMedicine()
    {
        if (mouthCount <= 0) return;
        mouthOpen.SetShown(true);
        mouthClosed.SetShown(false);
    }

    /// <summary>Applies a treatment to the patient at the treatment's current position.</summary>
    /// <returns>Whether the treatment was applied to a slot of the patient.</returns>
    public bool TreatWith(Treatment item) => item.Id switch
    {
        Ailment.Eyes => TreatWithDrops(item),
        Ailment.Nausea => TreatWithMedicine(item),
        Ailment.Spots => TreatWithCream(item),
        Ailment.Scrapes => TreatWithPlaster(item),
        _ => TreatWithBandage(item),
    };

    public UiImage? PickUpPlaster(Vector2 position)
    {
        int index = FindClosest(position, plasters, onlyShown: true, TreatmentRange);
        if (index < 0) return null;
        plasters[index].SetShown(false);
        return plasters[index];
    }

    /// <summary>Makes the vacuum cleaner pull all bandages and plasters off the patient. The injuries below them stay healed.</summary>
    public void RemoveDressings()
    {
        foreach (var dressing in dressingPoses.Keys.Where(CanvasPictures.IsShown)) PullOff(dressing);
    }

    void PullOff(UiImage dressing)
    {
        ResetPose(dressing);
        var start = dressing.Rect.AnchoredPosition;
        var end = new Vector2(start.X, OffscreenY);
        float duration = GameRandom.Range(1, 2f);
        float angle = GameRandom.Range(-90, 90f);
        float flutter = 8 * CanvasPictures.RandomSign();
        fades[dressing] = Over(duration, Fly, onComplete: () =>
        {
            dressing.SetShown(false);
            ResetPose(dressing);
        });

        void Fly(float t)
        {
            dressing.Rect.AnchoredPosition = Blend.Lerp(start, end, Easing.Exponential.In(t));
            dressing.SetTilt(angle * MathF.Min(2 * t, 1) + flutter * ArcTween.HalfSine(13 * t));
        }
    }

    /// <summary>
    /// Returns the images to show for an ailment: one random image for sore eyes and fractures, some random scrapes, and all spots.
    /// </summary>
    protected virtual IEnumerable<UiImage> GetMarks(Ailment ailment) => ailment switch
    {
        Ailment.Eyes => [GameRandom.Pick(eyes)],
        Ailment.Nausea => [nauseaFace],
        Ailment.Spots => spots,
        Ailment.Scrapes => scrapes.OrderBy(static _ => GameRandom.NextValue).Take(ShownScrapeCount),
        _ => [GameRandom.Pick(fractures)],
    };

    /// <summary>Returns whether the patient swallows the medicine that was applied to a slot. If not, the medicine has no effect.</summary>
    protected virtual bool CanSwallow(int slot) => true;

    /// <summary>Called when eye drops have been applied to the patient.</summary>
    protected abstract void HandleDrops();

    /// <summary>Called when a bandage has been applied to the patient.</summary>
    /// <param name="bandage">Image of the bandage. It has the same index as the image of the injury.</param>
    protected virtual void HandleBandage(UiImage bandage) { }

    protected bool IsFading(UiImage image) => fades.GetValueOrDefault(image) is { IsRunning: true };

    protected void FadeOut(UiImage image, float duration)
    {
        fades.GetValueOrDefault(image)?.Stop();
        fades[image] = Over(duration, t => image.Alpha = 1 - t, onComplete: () =>
        {
            image.Alpha = 1;
            image.SetShown(false);
        });
    }

    void CloseMouth()
    {
        mouthOpen.SetShown(false);
        mouthClosed.SetShown(!looksWell);
    }

    void ResetPose(UiImage dressing)
    {
        fades.GetValueOrDefault(dressing)?.Stop();
        var (position, rotation) = dressingPoses[dressing];
        dressing.Rect.AnchoredPosition = position;
        dressing.Transform.LocalRotation = rotation;
    }

    /// <summary>Shows a treatment in the patient's slot closest to a position. Returns false if no slot is in range.</summary>
    static bool TryPlace(Vector2 position, List<UiImage> slots, float range, Texture? texture, out int slotIndex)
    {
        slotIndex = FindClosest(position, slots, onlyShown: false, range);
        if (slotIndex < 0) return false;
        slots[slotIndex].SetShown(true);
        if (texture is not null) slots[slotIndex].Texture = texture;
        return true;
    }

    bool TreatWithPlaster(Treatment item)
    {
        if (!TryPlace(item.GetCanvasPosition(), plasters, TreatmentRange, item.DraggingSprite, out int slotIndex)) return false;
        var plaster = plasters[slotIndex];
        ResetPose(plaster);
        if (plaster.Transform.LocalRotation.IsIdentity)
            plaster.Transform.LocalRotation = item.treatmentImage.Transform.LocalRotation;
        scrapes[slotIndex].SetShown(false);
        return true;
    }

    bool TreatWithBandage(Treatment item)
    {
        if (!TryPlace(item.GetCanvasPosition(), bandages, BandageRange, texture: null, out int slotIndex)) return false;
        ResetPose(bandages[slotIndex]);
        bandages[slotIndex].Alpha = 1;
        fractures[slotIndex].SetShown(false);
        HandleBandage(bandages[slotIndex]);
        return true;
    }

    bool TreatWithCream(Treatment item)
    {
        if (!TryPlace(item.GetCanvasPosition(), creams, TreatmentRange, item.DraggingSprite, out int slotIndex)) return false;
        FadeOut(creams[slotIndex], duration: 10);
        if (!spots[slotIndex].IsShown() || IsFading(spots[slotIndex])) return true;
        spotCount--;
        FadeOut(spots[slotIndex], spotFadeSeconds);
        return true;
    }

    bool TreatWithDrops(Treatment item)
    {
        if (!TryPlace(GetPourTarget(item), drops, TreatmentRange, item.TreatmentSprite, out int slotIndex)) return false;
        FadeOut(drops[slotIndex], duration: 8.3f);
        HandleDrops();
        return true;
    }

    // Returns the position at which a poured treatment lands on the patient, slightly below the spout.
    static Vector2 GetPourTarget(Treatment item) => item.PourOrigin - new Vector2(0, .2f);

    bool TreatWithMedicine(Treatment item)
    {
        if (!TryPlace(GetPourTarget(item), medicines, TreatmentRange, item.TreatmentSprite, out int slotIndex)) return false;
        FadeOut(medicines[slotIndex], duration: 10.3f);
        if (!CanSwallow(slotIndex)) return true;
        mouthCount--;
        if (mouthCount != 0) return true;
        FadeOut(mouthOpen, duration: .3f);
        FadeOut(nauseaFace, duration: .3f);
        After(.3f, CloseMouth);
        return true;
    }
}
