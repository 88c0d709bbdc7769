namespace Mobbi.PlayHouse;

/// <summary>The night light that throws turning stars. The night's music comes and goes with it.</summary>
sealed class BedroomLight : CubeMapLight, IPointerClick
{
    public BedroomController room = null!;
    public SceneObject shine = null!;
    public SoundClip? lightOnClip, lightOffClip;

    public void OnPointerClick(PointerEvent finger)
    {
        SetEffect(!IsOn);
        room.PlayOneShot(IsOn ? lightOnClip : lightOffClip);
        room.audio.SetBackgroundMusic(IsOn);
        room.CancelTimeOut();
    }

    public override void SetEffect(bool value)
    {
        base.SetEffect(value);
        shine.IsActive = value;
    }
}
