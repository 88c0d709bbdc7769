using static Mobbi.DoctorDoctor.CheckupSceneController;
using InteractionID = Mobbi.DoctorDoctor.HandwashingController.InteractionID;

namespace Mobbi.DoctorDoctor;

/// <summary>Panel with the three steps of the hand-washing check. The current step is enlarged.</summary>
sealed class HandwashingPanel : Component
{
    /// <summary>Delay before the first step appears on the panel, in seconds.</summary>
    const float revealDelay = .8f;

    /// <summary>Delay between the steps that appear on the panel, in seconds.</summary>
    const float loopDelay = .45f;

    const float CurrentStepScale = 1.25f;
    const float OtherStepScale = .95f;
    const float OtherNumberOpacity = .5f;
    const float OtherIconOpacity = .3f;

    // Steps of the hand washing, in the order of the numbers and icons on the panel.
    static readonly InteractionID[] steps = [InteractionID.Soap, InteractionID.Wash, InteractionID.Wipe];

    public HandwashingController handwashingController = null!;
    public UiRect panelGroup = null!;
    public readonly List<UiImage> numbers = [];
    public readonly List<UiImage> icons = [];

    /// <summary>Number textures for the current step, indexed by step.</summary>
    public Texture[] activeNumbers = [];

    /// <summary>Number textures for steps other than the current one, indexed by step.</summary>
    public Texture[] inactiveNumbers = [];

    public Vector2 groupHiddenPosition = new(-600, 0);

    Coroutine? revealing;
    Coroutine? sliding;

    /// <summary>Highlights the current step on the panel.</summary>
    public void StageSelection()
    {
        int currentStep = Array.IndexOf(steps, handwashingController.Interaction);
        if (currentStep < 0) return;
        for (int i = 0; i < numbers.Count; i++) ShowStep(i, isCurrent: i == currentStep);
    }

    protected override void OnCreated()
    {
        handwashingController.option.OnReveal += () => Restart(ref revealing, Reveal());
        handwashingController.option.OnHide += HandleHide;
        panelGroup.SetShown(false);
        panelGroup.AnchoredPosition = groupHiddenPosition;
    }

    void ShowStep(int step, bool isCurrent)
    {
        numbers[step].Texture = isCurrent ? activeNumbers[step] : inactiveNumbers[step];
        numbers[step].Alpha = isCurrent ? 1 : OtherNumberOpacity;
        icons[step].Alpha = isCurrent ? 1 : OtherIconOpacity;
        ResizeStep(step, GetScale(step));
    }

    float GetScale(int step) => steps[step] == handwashingController.Interaction ? CurrentStepScale : OtherStepScale;

    void ResizeStep(int step, float scale)
    {
        numbers[step].SetScale(scale);
        icons[step].SetScale(scale);
    }

    void HandleHide()
    {
        revealing?.Stop();
        Restart(ref sliding, panelGroup.Sway(groupHiddenPosition, new(150, 0), seconds: .3f, () => panelGroup.SetShown(false)));
    }

    IEnumerator<Wait> Reveal()
    {
        StageSelection();
        panelGroup.SetShown(true);
        Restart(ref sliding, panelGroup.Sway(default, new(300, 0), seconds: .6f));
        CanvasPictures.Hide([.. numbers, .. icons]);
        yield return Wait.Seconds(revealDelay);
        for (int i = 0; i < numbers.Count; i++)
        {
            numbers[i].SetShown(true);
            icons[i].SetShown(true);
            After(.1f, static () => Room.PlayAudio(AudioID.HandwashingUI));
            float scale = GetScale(i);
            yield return Over(.45f, t => ResizeStep(i, ArcTween.Lerp(0, scale, .8f, t)));
            yield return Wait.Seconds(loopDelay);
        }
    }
}
