namespace Mobbi.AnimalNurturing;

/// <summary>
/// Panel that shows how happy the pet is, with one to five hearts. The pet never loses the first heart, which flashes instead. The music
/// has as many instruments as there are hearts.
/// </summary>
public sealed class AN_HeartPanelGroup : HouseComponent
{
    /// <summary>Delay before a heart of the panel grows or shrinks, in seconds.</summary>
    const float hideDelay = .1f;

    const float GrowSeconds = .3f;
    const float pulseDuration = .5f;
    const float flashDuration = .4f;
    const int BeatCount = 4;

    /// <summary>Scale of a visible heart between two beats.</summary>
    const float Full = 2;

    /// <summary>Scale of a heart at the peak of its beat.</summary>
    const float BeatScale = 2.2f;

    /// <summary>Names of the sounds that play when the pet gains a heart, indexed by heart.</summary>
    static readonly string?[] gainSounds =
        [null, SFX.pets_hearts_get_second, SFX.pets_hearts_get_third, SFX.pets_hearts_get_fourth, SFX.pets_hearts_get_fifth];

    /// <summary>Names of the sounds that play when the pet loses a heart, indexed by heart.</summary>
    static readonly string?[] lossSounds =
        [null, SFX.pets_hearts_get_one, SFX.pets_hearts_loose_third, SFX.pets_hearts_loose_fourth, SFX.pets_hearts_loose_fifth];

    /// <summary>Colour of the flashing first heart. Almost transparent, so that the empty slot behind the heart is visible.</summary>
    static readonly RgbaColour flashColor = RgbaColour.White.WithAlpha(.15f);

    /// <summary>Images of the hearts from left to right, each in front of an empty slot.</summary>
    public UiImage[] icons = [];

    public UiGroup panel = null!;

    /// <summary>Particle system for the small hearts that rise around the pet while the panel shows all five hearts.</summary>
    public ParticleSystem joyEffect = null!;

    /// <summary>Coroutine that currently changes the size of a heart, or null. Indexed by heart.</summary>
    Coroutine?[] sizeChanges = [];

    /// <summary>Number of hearts that the pet has, from 1 to 5. 0 before the player has chosen a pet.</summary>
    public int Count { get; private set; }

    /// <summary>Shows the panel with the first heart. Called when the pet has been chosen.</summary>
    public void Begin()
    {
        panel.FadeTo(1, seconds: .5f);
        Count = 1;
        GrowHeart(0);
    }

    /// <summary>Adds a heart to the panel if it shows fewer than five. With five hearts, the pet celebrates.</summary>
    public void AddHeart()
    {
        if (Count < icons.Length)
        {
            Sound.PlayIfIdle(gainSounds[Count]!);
            Count++;
            GrowHeart(Count - 1);
        }
        House.music.Play(Count);
        if (Count < icons.Length) return;
        Sound.PlayIfIdle(SFX.pets_hearts_get_fifth);
        // Wait until the last heart has appeared.
        After(hideDelay + GrowSeconds, PulseHearts);
        joyEffect.Play();
    }

    /// <summary>Removes a heart from the panel. The first heart is never removed, but only flashes.</summary>
    public void RemoveHeart()
    {
        if (Count <= 1)
        {
            FlashHeart(icons[0]);
            return;
        }
        Count--;
        Sound.PlayIfIdle(lossSounds[Count]!);
        Restart(ref sizeChanges[Count], ScaleTo(icons[Count].Rect.Transform, scale: 0));
        House.music.Play(Count);
    }

    protected override void OnCreated()
    {
        sizeChanges = new Coroutine?[icons.Length];
        panel.Alpha = 0;
        foreach (var heart in icons) heart.Rect.Transform.LocalScale = default;
    }

    void GrowHeart(int index) => Restart(ref sizeChanges[index], ScaleTo(icons[index].Rect.Transform, Full));

    IEnumerator<Wait> ScaleTo(Transform heart, float scale)
    {
        yield return Wait.Seconds(hideDelay);
        Tweening.Kill(heart);
        float startScale = heart.LocalScale.X;
        bool isGrowing = scale > startScale;
        yield return Over(GrowSeconds, progress =>
        {
            float eased = isGrowing ? Ease.OutBack.Evaluate(progress) : progress;
            heart.LocalScale = new(float.Lerp(startScale, scale, eased));
        });
    }

    /// <summary>Makes all visible hearts of the panel beat.</summary>
    void PulseHearts()
    {
        for (int i = 0; i < Count; i++)
        {
            var heart = icons[i].Rect.Transform;
            Tweening.Kill(heart);
            heart.LocalScale = new(Full);
            heart.ScaleTo(BeatScale, pulseDuration / 2).Repeat(2 * BeatCount, LoopMode.PingPong);
        }
    }

    static void FlashHeart(UiImage heart)
    {
        Tweening.Kill(heart);
        heart.Colour = RgbaColour.White;
        heart.ColourTo(flashColor, flashDuration / 2).Repeat(2 * BeatCount, LoopMode.PingPong);
    }
}
