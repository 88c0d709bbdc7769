using Toybox.Toys.Cards;

namespace Mobbi.BeeKeeping;

/// <summary>Picture on the front of a card in the pairs game. Two cards with the same picture form a pair.</summary>
public enum CardType
{
    Bees, Clouds, CloudRain, Flower, FlowerWhite, FlowerPink, HoneyComb, Jar, JarPink, Rainbow, Sun, BeeKeeper, BeeKeeperKid,
    WateringCan, Truck,
}

/// <summary>Card in the pairs game, which looks like a wax lid on a honeycomb cell.</summary>
public sealed class BKCard : PlayingCard
{
    const float PromptSeconds = 3;
    const float BounceStepSeconds = .125f;

    Coroutine? scaling;

    // Game time until which taps do not turn the card, in seconds.
    double blockedUntil;

    public CardType Type { get; private set; }

    public bool IsFaceUp => ShowsFront && !IsBusy;

    protected override Texture Back => CardTextures.Lid;

    protected override Texture Front => CardTextures.Cell;

    protected override Texture Frame => CardTextures.Frame;

    // Whether the card is growing or turning, and ignores taps. A wobble does not count.
    bool IsBusy => scaling is { IsRunning: true } || IsAnimating && !IsWobbling;

    static SceneController_PAIR Controller => SceneController_PAIR.Instance;

    /// <summary>Places the card over a honeycomb cell, and scales it up at a random speed.</summary>
    /// <param name="position">Position on the card table, in canvas units.</param>
    public void PlaceInCell(CardType type, Vector2 position)
    {
        blockedUntil = 0;
        Type = type;
        Rect.AnchoredPosition = position;
        Sound.PlayIfIdle(SFX.beee_mobbi_pop);
        AnimateScale(from: 0, to: 1);
    }

    public void Shrink() => AnimateScale(from: 1, to: 0);

    /// <summary>Prevents taps from turning the card over for a number of seconds.</summary>
    public void BlockFor(float seconds) => blockedUntil = Time.Now + seconds;

    public void FlipFrontToBack()
    {
        if (IsFaceUp) FlipWithSound(toFront: false);
    }

    public void Celebrate()
    {
        FadeInOutline(Palette.Leaf, seconds: .3f);
        Pulse(scale: 1.14f, seconds: .4f);
    }

    /// <summary>Wobbles the card to prompt the player to turn it over. Has no effect on a card that is face up.</summary>
    public void Prompt()
    {
        if (ShowsFront || IsBusy) return;
        Sound.PlayIfIdle(SFX.beee_mobbi_prompt_01);
        Wobble(PromptSeconds);
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (ShowsFront || IsBusy) return;
        if (Time.Now < blockedUntil)
        {
            Restart(ref scaling, Bounce());
            return;
        }
        Controller.ReadCurrentFlippedCard(this);
        FlipWithSound(toFront: true);
    }

    void FlipWithSound(bool toFront)
    {
        Sound.PlayIfIdle(SFX.beee_swish_small_ui);
        Flip(toFront);
    }

    void AnimateScale(float from, float to)
    {
        float seconds = FlipTime / GameRandom.Range(1.5f, 2.5f);
        Over(ref scaling, seconds, progress => Transform.LocalScale = new(float.Lerp(from, to, Ease.InSine.Evaluate(progress))));
    }

    IEnumerator<Wait> Bounce()
    {
        (float From, float To, Ease Ease)[] steps =
            [(1, .8f, Ease.OutSine), (.8f, 1, Ease.InSine), (1, .95f, Ease.OutSine), (.95f, 1, Ease.InSine)];
        foreach (var (from, to, ease) in steps) yield return StartBounceStep(from, to, ease);
    }

    Coroutine StartBounceStep(float from, float to, Ease ease) =>
        Over(BounceStepSeconds, progress => Transform.LocalScale = new(float.Lerp(from, to, ease.Evaluate(progress))));
}
