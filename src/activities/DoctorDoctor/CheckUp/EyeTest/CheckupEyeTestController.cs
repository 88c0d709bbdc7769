using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>A bubble asks for one kind of picture after another, and the child colours them in on the chart.</summary>
sealed class CheckupEyeTestController : Component
{
    static readonly int[] iconAmounts = [3, 3, 3, 2];

    public CheckupOption option = null!;
    public UiImage prompt = null!;
    public UiRect promptGroup = null!;
    public List<IconTypeReference> iconTypeReferences = [];
    public readonly List<CheckupEyeTestIcon> icons = [];
    public Vector2 hiddenPromptPosition = new(-45, 215);
    public Vector2 revealPromptPosition = new(-715, 215);

    readonly List<PromptIconIDType> activeIconIDTypes = [];
    Coroutine? revealing;
    Coroutine? swing;
    Coroutine? prompting;
    int activePromptCount;

    public enum IconTypes { None, Umbrella, House, Apple, Star, Raspberry }

    /// <summary>The kind that is looked for.</summary>
    public PromptIconIDType? ActivePromptIconIDType { get; private set; }

    /// <summary>One more picture of the kind has been coloured, or one less.</summary>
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
        Chance.Shuffle(iconTypeReferences);
        Chance.Shuffle(icons);
        activeIconIDTypes.Clear();
        activeIconIDTypes.AddRange(iconTypeReferences.Zip(iconAmounts,
            static (kind, amount) => new PromptIconIDType(kind.IconIDType, amount)));
        foreach (var (i, icon) in icons.Index()) icon.ResetIcon(iconTypeReferences[i / iconAmounts[0]]);
    }

    void RevealEyeTestGroup() => After(ref revealing, 1.3f, () =>
    {
        prompt.SetScale(0);
        Room.PlayAudio(AudioID.UIAppear);
        SwingPrompt(revealPromptPosition, .45f, RevealNewPromptImage);
    });

    void HideEyeTestGroup()
    {
        revealing?.Stop();
        SwingPrompt(hiddenPromptPosition, .3f);
    }

    void SwingPrompt(Vector2 to, float seconds, Action? onComplete = null) =>
        Restart(ref swing, promptGroup.Sway(to, new(-350, 0), seconds, onComplete));

    void RevealNewPromptImage()
    {
        if (option.IsComplete) return;
        if (ActivePromptIconIDType is null)
        {
            ActivePromptIconIDType = Chance.Pick(activeIconIDTypes);
            activeIconIDTypes.Remove(ActivePromptIconIDType);
            activePromptCount = 0;
        }
        var kind = ActivePromptIconIDType.IconIDType;
        float size = prompt.Scale();
        After(ref prompting, .15f, () =>
        {
            prompt.Texture = iconTypeReferences.First(reference => reference.IconIDType == kind).IconSprite;
            Room.PlayAudio(AudioID.DefaultAppear);
            prompting = Run(prompt.Grow(size, 1, size < .6f ? .6f : .2f, .4f));
        });
    }

    void CompletedCelebration()
    {
        foreach (var icon in icons) icon.Celebration();
        option.Succeed(1.2f);
    }

    void HandleTimeout()
    {
        foreach (var icon in icons)
            if (icon.IsRequested && !icon.IsActive) icon.ShakeForAttention(25 * CanvasPictures.RandomSign());
    }

    public sealed record IconTypeReference(IconTypes IconIDType, Texture IconSprite);

    public sealed record PromptIconIDType(IconTypes IconIDType, int IconAmount);
}
