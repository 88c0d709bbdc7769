using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// Controller of the eye test. A speech bubble shows an icon, and the player finds all icons of this type on the eye chart. Each test
/// consists of four rounds with different types.
/// </summary>
sealed class CheckupEyeTestController : Component
{
    /// <summary>Number of icons of each type on the eye chart.</summary>
    static readonly int[] iconAmounts = [3, 3, 3, 2];

    public CheckupOption option = null!;
    public UiImage prompt = null!;
    public UiRect promptGroup = null!;

    /// <summary>All available icon types for the eye chart. Each test uses four of the five types.</summary>
    public List<IconTypeReference> iconTypeReferences = [];

    public readonly List<CheckupEyeTestIcon> icons = [];
    public Vector2 hiddenPromptPosition = new(-45, 215);
    public Vector2 revealPromptPosition = new(-715, 215);

    /// <summary>Icon types for the remaining rounds of the eye test.</summary>
    readonly List<PromptIconIDType> activeIconIDTypes = [];

    Coroutine? revealing;
    Coroutine? swing;
    Coroutine? prompting;

    /// <summary>Number of icons that the player has found in the current round of the eye test.</summary>
    int activePromptCount;

    public enum IconTypes { None, Umbrella, House, Apple, Star, Raspberry }

    /// <summary>Icon type to find in the current round of the eye test. Null between rounds.</summary>
    public PromptIconIDType? ActivePromptIconIDType { get; private set; }

    /// <summary>
    /// Updates the number of icons found on the eye chart. Starts the next round when all icons of the requested type are found.
    /// </summary>
    /// <param name="value">1 for a selected icon, -1 for a deselected one.</param>
    public void UpdatePromptCount(int value)
    {
        activePromptCount += value;
        if (activePromptCount < ActivePromptIconIDType?.IconAmount) return;
        ActivePromptIconIDType = null;
        if (activeIconIDTypes.Count > 0) RevealNewPromptImage();
        else CompletedCelebration();
    }

    protected override void OnCreated()
    {
        option.OnReveal += RevealEyeTestGroup;
        option.OnHide += HideEyeTestGroup;
        option.OnReset += ResetOption;
        option.OnTimeout += HandleTimeout;
    }

    void ResetOption()
    {
        ActivePromptIconIDType = null;
        promptGroup.AnchoredPosition = hiddenPromptPosition;
        FillEyeChart();
    }

    /// <summary>Fills the eye chart with icons of four random types, one type for each round.</summary>
    void FillEyeChart()
    {
        GameRandom.Shuffle(iconTypeReferences);
        GameRandom.Shuffle(icons);
        activeIconIDTypes.Clear();
        int filledCount = 0;
        foreach (var (iconType, amount) in iconTypeReferences.Zip(iconAmounts))
        {
            activeIconIDTypes.Add(new(iconType.IconIDType, amount));
            foreach (var icon in icons.Skip(filledCount).Take(amount)) icon.ResetIcon(iconType);
            filledCount += amount;
        }
    }

    void RevealEyeTestGroup() => After(ref revealing, seconds: 1.3f, () =>
    {
        prompt.SetScale(0);
        Room.PlayAudio(AudioID.UIAppear);
        SlidePrompt(revealPromptPosition, seconds: .45f, RevealNewPromptImage);
    });

    void HideEyeTestGroup()
    {
        revealing?.Stop();
        SlidePrompt(hiddenPromptPosition, seconds: .3f);
    }

    void SlidePrompt(Vector2 position, float seconds, Action? onComplete = null) =>
        Restart(ref swing, promptGroup.Sway(position, new(-350, 0), seconds, onComplete));

    void RevealNewPromptImage()
    {
        if (option.IsComplete) return;
        ActivePromptIconIDType ??= TakeNextIconType();
        float startScale = prompt.GetScale();
        float overshoot = startScale < .6f ? .6f : .2f;
        Restart(ref prompting, ShowPromptImage(ActivePromptIconIDType.IconIDType, startScale, overshoot));
    }

    IEnumerator<Wait> ShowPromptImage(IconTypes iconType, float startScale, float overshoot)
    {
        yield return Wait.Seconds(.15f);
        prompt.Texture = iconTypeReferences.First(reference => reference.IconIDType == iconType).IconSprite;
        Room.PlayAudio(AudioID.DefaultAppear);
        yield return Wait.For(prompt.Grow(from: startScale, to: 1, arc: overshoot, seconds: .4f));
    }

    /// <summary>Removes a random icon type from those for the remaining rounds of the eye test, and returns it.</summary>
    PromptIconIDType TakeNextIconType()
    {
        var iconType = GameRandom.Pick(activeIconIDTypes);
        activeIconIDTypes.Remove(iconType);
        activePromptCount = 0;
        return iconType;
    }

    void CompletedCelebration()
    {
        foreach (var icon in icons) icon.Celebration();
        option.Complete(1.2f);
    }

    void HandleTimeout()
    {
        foreach (var icon in icons.Where(static icon => icon.IsWanted)) icon.ShakeForAttention(25 * CanvasPictures.RandomSign());
    }

    /// <summary>Icon type of the eye chart, with its texture.</summary>
    public sealed record IconTypeReference(IconTypes IconIDType, Texture IconSprite);

    /// <summary>Icon type for a round of the eye test, and the number of such icons on the eye chart.</summary>
    public sealed record PromptIconIDType(IconTypes IconIDType, int IconAmount);
}
