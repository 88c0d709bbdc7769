namespace Mobbi.PlayHouse;

/// <summary>The playroom's lamp, which is replaced by the disco ball while the radio is playing.</summary>
sealed class LightToggle : HangingLamp
{
    public PlayroomController room = null!;

    public LightToggle() => dropBounce = .75f;

    protected override void OnStarted()
    {
        base.OnStarted();
        aSource = room.aSource;
    }
}
