namespace Mobbi.AnimalNurturing;

/// <summary>
/// How content the pet is, in hearts. The first is never lost, it only flashes; five beat for joy, and play goes on. The music follows
/// them.
/// </summary>
public sealed class AN_HeartPanelGroup : HouseComponent
{
    const float hideDelay = .1f;
    const float GrowSeconds = .3f;
    const float pulseDuration = .5f;
    const float flashDuration = .4f;
    const int BeatCount = 4;

    /// <summary>The size at which a heart rests, and to which it beats.⧉2</summary>
    const float Full = 2;
    const float BeatScale = 2.2f;

    static readonly string?[] gainSounds =
        [null, SFX.pets_hearts_get_second, SFX.pets_hearts_get_third, SFX.pets_hearts_get_fourth, SFX.pets_hearts_get_fifth];

    static readonly string?[] lossSounds =
        [null, SFX.pets_hearts_get_one, SFX.pets_hearts_loose_third, SFX.pets_hearts_loose_fourth, SFX.pets_hearts_loose_fifth];

    /// <summary>Nearly gone, so that the empty place behind it shows.</summary>
    static readonly Tint flashColor = Tint.White.WithAlpha(.15f);

    /// <summary>From the first to the last. What is behind them shows how many there can be.</summary>
    public UiImage[] hearts = [];

    public UiGroup panel = null!;

    /// <summary>Little ones that rise all around the pet when all five are there.</summary>
    public ParticleSystem joyEffect = null!;

    Coroutine?[] changes = [];

    public int Count { get; private set; }

    /// <summary>A new pet has one heart.</summary>
    public void Begin()
    {
        panel.FadeTo(1, .5f);
        Count = 1;
        Grow(0);
    }

    public void AddHeart()
    {
        if (Count < hearts.Length)
        {
            Sound.PlayIfIdle(gainSounds[Count]!);
            Grow(Count++);
        }
        House.music.Play(Count);
        if (Count < hearts.Length) return;
        Sound.PlayIfIdle(SFX.pets_hearts_get_fifth);
        // The last one has to be there first.
        After(hideDelay + GrowSeconds, Pulse);
        joyEffect.Play();
    }

    public void RemoveHeart()
    {
        if (Count <= 1)
        {
            Flash(hearts[0]);
            return;
        }
        Sound.PlayIfIdle(lossSounds[--Count]!);
        Restart(ref changes[Count], ScaleTo(hearts[Count].Rect.Transform, to: 0));
        House.music.Play(Count);
    }

    protected override void OnCreated()
    {
        changes = new Coroutine?[hearts.Length];
        panel.Alpha = 0;
        foreach (var heart in hearts) heart.Rect.Transform.LocalScale = default;
    }

    void Grow(int heart) => Restart(ref changes[heart], ScaleTo(hearts[heart].Rect.Transform, Full));

    IEnumerator<Wait> ScaleTo(Transform heart, float to)
    {
        yield return Wait.Seconds(hideDelay);
        Tweening.Kill(heart);
        float from = heart.LocalScale.X;
        yield return Over(GrowSeconds,
            progress => heart.LocalScale = new(float.Lerp(from, to, to > from ? Ease.OutBack.Evaluate(progress) : progress)));
    }

    void Pulse()
    {
        for (int i = 0; i < Count; i++)
        {
            var heart = hearts[i].Rect.Transform;
            Tweening.Kill(heart);
            heart.LocalScale = new(Full);
            heart.ScaleTo(BeatScale, pulseDuration / 2).Repeat(2 * BeatCount, LoopMode.PingPong);
        }
    }

    static void Flash(UiImage heart)
    {
        Tweening.Kill(heart);
        heart.Colour = Tint.White;
        heart.ColourTo(flashColor, flashDuration / 2).Repeat(2 * BeatCount, LoopMode.PingPong);
    }
}
