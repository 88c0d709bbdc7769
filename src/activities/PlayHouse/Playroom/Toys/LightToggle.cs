namespace Mobbi.PlayHouse;

/// <summary>Playroom lamp. The disco ball replaces it while the radio is playing.</summary>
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
