namespace Mobbi.DoctorDoctor;

/// <summary>Dims the room behind the panel of a medical check.</summary>
sealed class BackgroundFade : Component
{
    /// <summary>Opacity of the dark overlay behind a panel when fully faded in, from 0 to 1.</summary>
    const float fadeAmount = .5f;

    UiImage image = null!;
    Coroutine? fading;

    public void RevealBackground()
    {
        image.IsEnabled = true;
        Over(ref fading, seconds: 1, t => image.Alpha = fadeAmount * t);
    }

    public void HideBackground() => Over(ref fading, seconds: 1, t => image.Alpha = fadeAmount * (1 - t), () => image.IsEnabled = false);

    protected override void OnCreated()
    {
        image = this.Require<UiImage>();
        image.IsEnabled = false;
    }
}
