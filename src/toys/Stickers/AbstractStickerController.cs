using Mobbi;

namespace Toybox.Toys.Stickers;

/// <summary>
/// Base class for the controllers of scenes with a <see cref="StickerGame"/>. Shows the next sheet at each visit, plays the sounds of the
/// stickers, speaks the numbers of number stickers, and prompts idle players.
/// </summary>
public abstract class AbstractStickerController<T> : AbstractSceneController<T> where T : AbstractStickerController<T>
{
    /// <summary>Words that number stickers have as their sound. The index is the number, from 0 to 9.</summary>
    static readonly string[] numberWords = ["", "one", "two", "three", "four", "five", "six", "seven", "eight", "nine"];

    static int? backgroundIndex;

    public StickerGame stickerGame = null!;

    NumberReader numbers = null!;

    static AbstractStickerController() => World.Ended += static () => backgroundIndex = null;

    /// <summary>Number of sheets from which a visit can start, in turn.</summary>
    protected virtual int NumBackgrounds => 3;

    /// <summary>Returns the <see cref="Sticker.audio"/> of the sticker for a number.</summary>
    public static string GetNumberWord(int number) => numberWords[number];

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        int lastIndex = backgroundIndex ?? GameRandom.Range(0, NumBackgrounds);
        backgroundIndex = (lastIndex + 1) % NumBackgrounds;
        numbers = new(Object.GetOrAdd<SoundSource>());
        stickerGame.InitGame(backgroundIndex.Value);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        stickerGame.EndGame();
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

    /// <summary>Plays the sound of a sticker. Not called for number stickers.</summary>
    protected virtual void PlaySticker(Sticker sticker) => Sound.PlayIfIdle(sticker.audio, sticker.Transform);

    void HandleStickerTap(Sticker sticker)
    {
        int number = Array.IndexOf(numberWords, sticker.audio);
        if (number > 0) numbers.Read(number);
        else if (number < 0) PlaySticker(sticker);
        ResetTimeout();
    }
}
