namespace Mobbi.PlayHouse;

/// <summary>The night light that throws turning stars. The night's music comes and goes with it.</summary>
sealed class BedroomLight : CubeMapLight, IPointerClick
{
    public BedroomController room = null!;
    public SceneObject shine = null!;
    public SoundClip? lightOnClip;
    public SoundClip? lightOffClip;

    public void OnPointerClick(PointerEvent pointer)
    {
        SetEffectWithAudio(!IsOn);
        room.CancelTimeOut();
    }

    public void SetEffectWithAudio(bool value)
    {
        SetEffect(value);
        room.PlayOneShot(value ? lightOnClip : lightOffClip);
        room.audio.SetBackgroundMusic(value);
    }

    public override void SetEffect(bool value)
    {
        base.SetEffect(value);
        shine.IsActive = value;
    }
}
