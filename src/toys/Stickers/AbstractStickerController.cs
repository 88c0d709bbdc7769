using Mobbi;

namespace Toybox.Toys.Stickers;

/// <summary>
/// Base class for the controllers of scenes with a <see cref="StickerGame"/>. Plays the sounds of the stickers, and speaks the numbers on
/// number stickers. Each visit to the scene starts with the next background sheet. Derived classes prompt idle players.
/// </summary>
public abstract class AbstractStickerController<T> : AbstractSceneController<T> where T : AbstractStickerController<T>
{
    /// <summary>English number words, indexed by number. Number stickers use them as the names of their sounds.</summary>
    static readonly string[] numberWords = ["", "one", "two", "three", "four", "five", "six", "seven", "eight", "nine"];

    static int? backgroundIndex;

    public StickerGame stickerGame = null!;

    NumberReader numbers = null!;

    static AbstractStickerController() => World.Ended += static () => backgroundIndex = null;

    /// <summary>Number of background sheets. Each visit to the scene starts with the next one.</summary>
    protected virtual int NumBackgrounds => 3;

    /// <summary>
    /// Returns the English word for a number from 1 to 9, which is the <see cref="Sticker.audio"/> of its number sticker.
    /// </summary>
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

    /// <summary>Plays the sound of a sticker. Not called for number stickers, because the controller speaks their numbers.</summary>
    protected virtual void PlaySticker(Sticker sticker) => Sound.PlayIfIdle(sticker.audio, sticker.Transform);

    void HandleStickerTap(Sticker sticker)
    {
        if (FindNumber(sticker.audio) is { } number) numbers.Read(number);
        else if (sticker.audio != "") PlaySticker(sticker);
        ResetTimeout();
    }

    /// <summary>Parses an English number word from "one" to "nine". Returns null for any other word.</summary>
    static int? FindNumber(string word)
    {
        int number = Array.IndexOf(numberWords, word);
        return number > 0 ? number : null;
    }
}
