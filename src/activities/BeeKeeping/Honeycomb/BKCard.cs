using Toybox.Toys.Cards;

namespace Mobbi.BeeKeeping;

public enum CardType
{
    Bees, Clouds, CloudRain, Flower, FlowerWhite, FlowerPink, HoneyComb, Jar, JarPink, Rainbow, Sun, BeeKeeper, BeeKeeperKid,
    WateringCan, Truck,
}

/// <summary>A lid of wax on a cell, with a picture on its other side.</summary>
public sealed class BKCard : PlayingCard
{
    const float PromptSeconds = 3;
    const float BounceStep = .125f;

    Coroutine? scaling;
    Coroutine? block;

    public CardType Type { get; private set; }

    public bool IsFaceUp => ShowsFront && !IsBusy;

    protected override Texture Back => WaxArt.Lid;

    protected override Texture Front => WaxArt.Cell;

    protected override Texture Frame => WaxArt.Frame;

    // One that only wobbles can be turned.
    bool IsBusy => scaling is { IsRunning: true } || IsAnimating && !IsWobbling;

    static SceneController_PAIR Controller => SceneController_PAIR.Instance;

    /// <summary>Grows out of its cell, each at its own pace.</summary>
    public void PlaceInCell(CardType type, Vector2 position)
    {
        block?.Stop();
        Type = type;
        Rect.AnchoredPosition = position;
        Sound.PlayIfIdle(SFX.beee_mobbi_pop);
        Scale(0, 1);
    }

    public void Shrink() => Scale(1, 0);

    /// <summary>For so long a tap does not turn it.</summary>
    public void Block(float seconds) => After(ref block, seconds, static () => { });

    public void FlipFrontToBack()
    {
        if (IsFaceUp) Turn(toFront: false);
    }

    public void Celebrate()
    {
        Outline(Palette.Leaf, .3f);
        Pulse(1.14f, .4f);
    }

    /// <summary>One that lies face down asks to be turned.</summary>
    public void Prompt()
    {
        if (ShowsFront || IsBusy) return;
        Sound.PlayIfIdle(SFX.beee_mobbi_prompt_01);
        Wobble(PromptSeconds);
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (ShowsFront || IsBusy) return;
        if (block is { IsRunning: true }) Restart(ref scaling, Bounce());
        else
        {
            Controller.ReadCurrentFlippedCard(this);
            Turn(toFront: true);
        }
    }

    void Turn(bool toFront)
    {
        Sound.PlayIfIdle(SFX.beee_swish_small_ui);
        Flip(toFront);
    }

    void Scale(float from, float to) =>
        Over(ref scaling, FlipTime / Chance.Range(1.5f, 2.5f),
            progress => Transform.LocalScale = new(float.Lerp(from, to, Ease.InSine.Evaluate(progress))));

    IEnumerator<Wait> Bounce()
    {
        foreach (var (from, to, ease) in new[] { (1f, .8f, Ease.OutSine), (.8f, 1f, Ease.InSine), (1f, .95f, Ease.OutSine),
            (.95f, 1f, Ease.InSine) })
            yield return Wait.For(Over(BounceStep, progress => Transform.LocalScale = new(float.Lerp(from, to, ease.Evaluate(progress)))));
    }
}
