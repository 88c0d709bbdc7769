namespace Mobbi.RescueAdventure;

/// <summary>Component that brakes the fire engine when the player presses its wheels.</summary>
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
