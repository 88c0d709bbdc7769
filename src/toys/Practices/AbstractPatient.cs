using Mobbi;

namespace Toybox.Toys.Practices;

/// <summary>
/// A patient as a flat picture, with marks for each ailment and slots where treatments land. Each slot belongs to the mark of its index.
/// </summary>
public abstract class AbstractPatient : Component
{
    const float TreatmentRange = 1.1f;
    const float BandageRange = 2.2f;
    const float OffscreenY = 1750;

    public PatientAnimation life = null!;
    public List<UiImage> bandages = [];
    public List<UiImage> breaks = [];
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

    /// <summary>Seconds in which a spot fades under its cream.</summary>
    public float spotFadeSeconds = 3.3f;

    protected readonly Dictionary<UiImage, Coroutine> fades = [];
    readonly Dictionary<UiImage, (Vector2 Place, Quaternion Turn)> dressings = [];
    int spotCount;
    int mouthCount;
    bool isWell;

    protected int SoreEyesCount { get; set; }

    public Ailment AilmentId { get; private set; } = Ailment.Scrapes;

    public bool IsCured => AilmentId switch
    {
        Ailment.Eyes => SoreEyesCount < 1,
        Ailment.Nausea => mouthCount < 1,
        Ailment.Spots => spotCount < 1,
        Ailment.Scrapes => !scrapes.Exists(CanvasPictures.IsShown),
        _ => !breaks.Exists(CanvasPictures.IsShown),
    };

    /// <summary>The nearest that is closer than the range, both in steps; -1 for none.</summary>
    public static int Closest(Vector2 pointer, List<UiImage> ailments, bool active, float checkRange)
    {
        int closest = -1;
        foreach (var (i, mark) in ailments.Index())
            if ((!active || mark.IsShown()) && Vector2.Distance(pointer, mark.PositionInSteps()) is var distance && distance < checkRange)
            {
                closest = i;
                checkRange = distance;
            }
        return closest;
    }

    /// <summary>Clears all marks, also those that were fading or flying.</summary>
    public virtual void Init()
    {
        StopCoroutines();
        foreach (var dressing in bandages.Concat(plasters))
        {
            dressings.TryAdd(dressing, (dressing.Rect.AnchoredPosition, dressing.Transform.LocalRotation));
            Settle(dressing);
        }
        UiImage[] marks = [.. dressings.Keys, .. breaks, .. scrapes, .. eyes, .. spots, .. creams, .. drops, .. medicines, nauseaFace,
            mouthOpen];
        foreach (var mark in marks)
        {
            mark.Alpha = 1;
            mark.SetShown(false);
        }
        isWell = false;
        UnprepareForMedicine();
        spotCount = 3;
        SoreEyesCount = eyes.Count;
        mouthCount = 1;
    }

    public void SetAilment(Ailment ailment)
    {
        AilmentId = ailment;
        foreach (var mark in MarksOf(ailment)) mark.SetShown(true);
    }

    /// <summary>The sad face comes off, and the happy one below shows.</summary>
    public virtual void Smile()
    {
        isWell = true;
        UnprepareForMedicine();
    }

    public void PrepareForMedicine()
    {
        if (mouthCount <= 0) return;
        mouthOpen.SetShown(true);
        mouthClosed.SetShown(false);
    }

    /// <returns>Whether it has landed on a slot.</returns>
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
        if (Closest(position, plasters, active: true, TreatmentRange) is not (>= 0 and var i)) return null;
        plasters[i].SetShown(false);
        return plasters[i];
    }

    /// <summary>The vacuum pulls off bandages and plasters. What was under them stays healed.</summary>
    public void RemoveDressings()
    {
        foreach (var dressing in dressings.Keys.Where(CanvasPictures.IsShown))
        {
            Settle(dressing);
            var from = dressing.Rect.AnchoredPosition;
            float duration = Chance.Range(1, 2f);
            float angle = Chance.Range(-90, 90f);
            float flutter = 8 * CanvasPictures.RandomSign();
            fades[dressing] = Over(duration, t =>
            {
                dressing.Rect.AnchoredPosition = Blend.Lerp(from, new Vector2(from.X, OffscreenY), Easing.Exponential.In(t));
                dressing.Tilt(angle * MathF.Min(2 * t, 1) + flutter * ArcTween.HalfSine(13 * t));
            }, onComplete: () =>
            {
                dressing.SetShown(false);
                Settle(dressing);
            });
        }
    }

    /// <summary>What shows the ailment.</summary>
    protected virtual IEnumerable<UiImage> MarksOf(Ailment ailment) => ailment switch
    {
        Ailment.Eyes => [Chance.Pick(eyes)],
        Ailment.Nausea => [nauseaFace],
        Ailment.Spots => spots,
        Ailment.Scrapes => scrapes.OrderBy(static _ => Chance.Value).Take(3),
        _ => [Chance.Pick(breaks)],
    };

    /// <summary>Medicine that lands on a slot is swallowed.</summary>
    protected virtual bool CanSwallow(int slot) => true;

    /// <summary>Drops have fallen into an eye.</summary>
    protected abstract void HandleDrops();

    /// <summary>A bandage lies on the mark of its index.</summary>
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

    void UnprepareForMedicine()
    {
        mouthOpen.SetShown(false);
        mouthClosed.SetShown(!isWell);
    }

    void Settle(UiImage dressing)
    {
        fades.GetValueOrDefault(dressing)?.Stop();
        (dressing.Rect.AnchoredPosition, dressing.Transform.LocalRotation) = dressings[dressing];
    }

    /// <summary>Shows a picture in the nearest slot.</summary>
    static bool Land(Vector2 position, List<UiImage> slots, float reach, Texture? texture, out int i)
    {
        if ((i = Closest(position, slots, active: false, reach)) < 0) return false;
        slots[i].SetShown(true);
        if (texture is not null) slots[i].Texture = texture;
        return true;
    }

    bool TreatWithPlaster(Treatment item)
    {
        if (!Land(item.PositionInSteps(), plasters, TreatmentRange, item.DraggingSprite, out int i)) return false;
        Settle(plasters[i]);
        if (plasters[i].Transform.LocalRotation.IsIdentity)
            plasters[i].Transform.LocalRotation = item.treatmentImage.Transform.LocalRotation;
        scrapes[i].SetShown(false);
        return true;
    }

    bool TreatWithBandage(Treatment item)
    {
        if (!Land(item.PositionInSteps(), bandages, BandageRange, null, out int i)) return false;
        Settle(bandages[i]);
        bandages[i].Alpha = 1;
        breaks[i].SetShown(false);
        HandleBandage(bandages[i]);
        return true;
    }

    bool TreatWithCream(Treatment item)
    {
        if (!Land(item.PositionInSteps(), creams, TreatmentRange, item.DraggingSprite, out int i)) return false;
        FadeOut(creams[i], 10);
        if (!spots[i].IsShown() || IsFading(spots[i])) return true;
        spotCount--;
        FadeOut(spots[i], spotFadeSeconds);
        return true;
    }

    bool TreatWithDrops(Treatment item)
    {
        if (!Land(item.TippingOrigin - new Vector2(0, .2f), drops, TreatmentRange, item.TreatmentSprite, out int i)) return false;
        FadeOut(drops[i], 8.3f);
        HandleDrops();
        return true;
    }

    bool TreatWithMedicine(Treatment item)
    {
        if (!Land(item.TippingOrigin - new Vector2(0, .2f), medicines, TreatmentRange, item.TreatmentSprite, out int i)) return false;
        FadeOut(medicines[i], 10.3f);
        if (!CanSwallow(i) || --mouthCount != 0) return true;
        FadeOut(mouthOpen, .3f);
        FadeOut(nauseaFace, .3f);
        After(.3f, UnprepareForMedicine);
        return true;
    }
}
