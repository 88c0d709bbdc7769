namespace Mobbi.PlayHouse;

/// <summary>Night light that projects rotating stars onto the room. The night music fades in and out with the light.</summary>
sealed class BedroomLight : CubeMapLight, IPointerClick
{
    public BedroomController room = null!;

    /// <summary>Bright stars on the lamp itself, visible while the light is on.</summary>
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
        SetOn(value);
        room.PlayOneShot(value ? lightOnClip : lightOffClip);
        room.audio.SetBackgroundMusic(value);
    }

    public override void SetOn(bool value)
    {
        base.SetOn(value);
        shine.IsActive = value;
    }
}
