namespace Mobbi.PlayHouse;

/// <summary>Component for the playroom lamp, which is replaced by the disco ball while the radio is playing.</summary>
sealed class LightToggle : HangingLamp
{
    public PlayroomController room = null!;

    public LightToggle() => dropBounce = .75f;

    protected override void OnStarted()
    {
        base.OnStarted();
        soundSource = room.aSource;
    }
}
