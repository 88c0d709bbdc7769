using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>The three steps of washing, of which the present one is large.</summary>
sealed class HandwashingPanel : Component
{
    const float revealDelay = .8f;
    const float loopDelay = .45f;
    const float Large = 1.25f;
    const float Small = .95f;

    public HandwashingController handwashingController = null!;
    public UiRect panelGroup = null!;
    public readonly List<UiImage> numbers = [];
    public readonly List<UiImage> icons = [];
    public Texture[] activeNumbers = [];
    public Texture[] inactiveNumbers = [];
    public Vector2 groupHiddenPosition = new(-600, 0);

    Coroutine? revealing;
    Coroutine? sliding;

    public void StageSelection()
    {
        int stage = (int)handwashingController.Interaction - 1;
        for (int i = 0; stage >= 0 && i < numbers.Count; i++)
        {
            bool isNow = i == stage;
            numbers[i].Texture = isNow ? activeNumbers[i] : inactiveNumbers[i];
            numbers[i].Alpha = isNow ? 1 : .5f;
            icons[i].Alpha = isNow ? 1 : .3f;
            ResizeStep(i, isNow ? Large : Small);
        }
    }

    protected override void OnCreated()
    {
        handwashingController.option.OnReveal += () => Restart(ref revealing, Reveal());
        handwashingController.option.OnHide += HandleHide;
        panelGroup.SetShown(false);
        panelGroup.AnchoredPosition = groupHiddenPosition;
    }

    void ResizeStep(int step, float size)
    {
        numbers[step].SetScale(size);
        icons[step].SetScale(size);
    }

    void HandleHide()
    {
        revealing?.Stop();
        Restart(ref sliding, panelGroup.Sway(groupHiddenPosition, new(150, 0), .3f, () => panelGroup.SetShown(false)));
    }

    IEnumerator<Wait> Reveal()
    {
        StageSelection();
        panelGroup.SetShown(true);
        Restart(ref sliding, panelGroup.Sway(default, new(300, 0), .6f));
        CanvasPictures.Hide([.. numbers, .. icons]);
        yield return Wait.Seconds(revealDelay);
        for (int i = 0; i < numbers.Count; i++)
        {
            numbers[i].SetShown(true);
            icons[i].SetShown(true);
            After(.1f, static () => Room.PlayAudio(AudioID.HandwashingUI));
            yield return Over(.45f, t => ResizeStep(i, ArcTween.Lerp(0, i == 0 ? Large : Small, .8f, t)));
            yield return Wait.Seconds(loopDelay);
        }
    }
}
