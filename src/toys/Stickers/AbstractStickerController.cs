using Mobbi;

namespace Toybox.Toys.Stickers;

/// <summary>
/// Runs a place with a <see cref="StickerGame"/>: each visit begins on the next sheet, stickers sound and say their numbers, and an idle
/// child is invited.
/// </summary>
public abstract class AbstractStickerController<T> : AbstractSceneController<T> where T : AbstractStickerController<T>
{
    /// <summary>What a number sticker has in place of a sound.</summary>
    static readonly string[] numberWords = ["", "one", "two", "three", "four", "five", "six", "seven", "eight", "nine"];

    static int? backgroundIndex;

    public StickerGame stickerGame = null!;

    NumberReader numbers = null!;

    static AbstractStickerController() => World.Ended += static () => backgroundIndex = null;

    /// <summary>How many sheets take turns at the beginning of a visit.</summary>
    protected virtual int NumBackgrounds => 3;

    /// <summary>The voice for a number sticker.</summary>
    public static string NumberWord(int number) => numberWords[number];

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        backgroundIndex = ((backgroundIndex ?? Chance.Range(0, NumBackgrounds)) + 1) % NumBackgrounds;
        numbers = new(Object.GetOrAdd<SoundSource>());
        stickerGame.InitGame(backgroundIndex.Value);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        stickerGame.DeinitGame();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        stickerGame.OnHooverStickers += HandleHooverStickers;
        stickerGame.OnCycleBG += HandleCycleBG;
        stickerGame.OnAddSticker += HandleAddSticker;
    }

    protected virtual void HandleHooverStickers(StickerGame game) => ResetTimeout();

    protected virtual void HandleCycleBG(StickerGame game) => ResetTimeout();

    protected virtual void HandleAddSticker(Sticker sticker)
    {
        sticker.OnReaction += HandleStickerTap;
        sticker.OnDragBegin += (_, _) => CancelTimeout();
        sticker.OnDragEnd += (_, _) => ResetTimeout();
    }

    /// <summary>Plays what a sticker names, if that is no number.</summary>
    protected virtual void PlaySticker(Sticker sticker) => Sound.PlayIfIdle(sticker.audio, sticker.Transform);

    void HandleStickerTap(Sticker sticker)
    {
        int number = Array.IndexOf(numberWords, sticker.audio);
        if (number > 0) numbers.Read(number);
        else if (number < 0) PlaySticker(sticker);
        ResetTimeout();
    }
}
