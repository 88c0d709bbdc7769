namespace Mobbi.RescueAdventure;

/// <summary>Touch areas on the wheels of the fire engine. Pressing one of them brakes the fire engine.</summary>
public sealed class WheelController : Component, IPointerDown
{
    public FireTruckSceneController game = null!;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (game.fireTruck.State != TruckState.Driving) return;
        game.CameraReset();
        game.fireTruck.Brake();
        game.policeBike.Overtake();
        foreach (var fireman in game.Firemen) fireman.SetSpeedUp(isFaster: false);
    }
}
