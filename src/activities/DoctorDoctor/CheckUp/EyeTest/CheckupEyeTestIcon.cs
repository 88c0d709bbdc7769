using static Mobbi.DoctorDoctor.CheckupEyeTestController;
using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Faint icon on the eye chart. A tap colours it in if the speech bubble shows the same type of icon.</summary>
sealed class CheckupEyeTestIcon : AbstractTappable
{
    /// <summary>Maximum interval between taps that count as a single one, in seconds.</summary>
    const float RepeatedTapInterval = .6f;

    public CheckupEyeTestController checkupEyeTest = null!;
    public UiImage iconEmptyImage = null!;
    public UiImage iconImage = null!;

    Coroutine? scaling;
    double lastTapTime = double.NegativeInfinity;

    public IconTypes IconIDType { get; private set; }

    /// <summary>Whether the player has coloured in the icon.</summary>
    public bool IsActive => iconImage.IsShown();

    /// <summary>Whether the speech bubble currently shows this type of icon.</summary>
    public bool IsRequested => checkupEyeTest.ActivePromptIconIDType?.IconIDType == IconIDType;

    /// <summary>Whether the player still has to find this icon: it is requested, but not yet coloured in.</summary>
    public bool IsWanted => IsRequested && !IsActive;

    public void ResetIcon(IconTypeReference iconType)
    {
        IconIDType = iconType.IconIDType;
        iconEmptyImage.Texture = iconType.IconSprite;
        iconImage.Texture = iconType.IconSprite;
        iconImage.SetShown(false);
    }

    public void Celebration() =>
        checkupEyeTest.After(GameRandom.Range(.1f, .6f), () => Pulse(GameRandom.Range(.1f, .3f), seconds: .6f, Easing.Sinusoidal.Out));

    protected override void HandleTap()
    {
        if (!IsRequested || !checkupEyeTest.option.IsActive)
        {
            ShowMistake();
            return;
        }
        Room.ResetTimeout();
        Pulse(-.4f, seconds: .4f, Easing.Back.Out);
        // Small children often tap an icon several times, which must not remove its colour again.
        bool isRepeatedTap = IsActive && Time.Now - lastTapTime < RepeatedTapInterval;
        lastTapTime = Time.Now;
        if (isRepeatedTap) return;
        bool isChosen = !IsActive;
        iconImage.SetShown(isChosen);
        if (isChosen) Room.PlayAudio(IconIDType == IconTypes.Raspberry ? AudioID.Raspberry : AudioID.Progress);
        checkupEyeTest.UpdatePromptCount(isChosen ? 1 : -1);
    }

    // Shows that the player has tapped a wrong picture. Does not restart the idle timer, so that random taps do not delay the hint.
    void ShowMistake()
    {
        Room.PlayAudio("sfx_boing_small");
        this.ShakeForAttention(12 * CanvasPictures.RandomSign());
    }

    void Pulse(float scaleChange, float seconds, Func<float, float> ease) =>
        checkupEyeTest.Restart(ref scaling, this.Grow(from: 1, to: 1, arc: scaleChange, seconds, ease: ease));
}
