namespace Mobbi.PlayHouse;

/// <summary>The playroom's lamp, which makes way for the disco ball.</summary>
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
