using static Mobbi.DoctorDoctor.CheckupEyeTestController;
using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>A faint picture on the eye chart, which a tap colours in while its kind is asked for.</summary>
sealed class CheckupEyeTestIcon : AbstractTappable
{
    public CheckupEyeTestController checkupEyeTest = null!;
    public UiImage iconEmptyImage = null!;
    public UiImage iconImage = null!;

    Coroutine? scaling;

    public IconTypes IconIDType { get; private set; }
    public bool IsActive => iconImage.IsShown();
    public bool IsRequested => checkupEyeTest.ActivePromptIconIDType?.IconIDType == IconIDType;

    public void ResetIcon(IconTypeReference kind)
    {
        IconIDType = kind.IconIDType;
        iconImage.Texture = iconEmptyImage.Texture = kind.IconSprite;
        iconImage.SetShown(false);
    }

    public void Celebration() =>
        checkupEyeTest.After(Chance.Range(.1f, .6f), () => Pulse(Chance.Range(.1f, .3f), .6f, Easing.Sinusoidal.Out));

    protected override void HandleTap()
    {
        if (!IsRequested || !checkupEyeTest.option.IsActive)
        {
            // Wrong, but no reason to be silent; and whoever guesses still waits for a hint.
            Room.PlayAudio("sfx_boing_small");
            this.ShakeForAttention(12 * CanvasPictures.RandomSign());
            return;
        }
        iconImage.SetShown(!IsActive);
        if (IsActive) Room.PlayAudio(IconIDType == IconTypes.Raspberry ? AudioID.Raspberry : AudioID.Progress);
        Room.ResetTimeout();
        Pulse(-.4f, .4f, Easing.Back.Out);
        checkupEyeTest.UpdatePromptCount(IsActive ? 1 : -1);
    }

    void Pulse(float by, float seconds, Func<float, float> ease) =>
        checkupEyeTest.Restart(ref scaling, this.Grow(1, 1, by, seconds, ease: ease));
}
