namespace Mobbi.RescueAdventure;

/// <summary>A finger on the wheels is a brake.</summary>
public sealed class WheelController : Component, IPointerDown
{
    public FireTruckSceneController game = null!;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (game.fireTruck.State != TruckState.Driving) return;
        game.CameraReset();
        game.fireTruck.Brake();
        game.policeBike.DriveBy();
        game.corvane.SetSpeedUp(false);
        game.durrin.SetSpeedUp(false);
    }
}
