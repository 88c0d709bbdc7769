namespace Mobbi.Cars;

/// <summary>Entrance of the car wash. When tapped, its curtain strips swing.</summary>
public sealed class CarWashBuilding : Component, IPointerClick
{
    const string CarWashCurtain = "CarWashCurtain";

    public List<Transform> curtainPieces = [];

    bool isTapping;

    public void OnPointerClick(PointerEvent pointer) => Tap();

    public void Tap()
    {
        if (isTapping) return;
        isTapping = true;
        Sound.RaiseEvent(CarWashCurtain, Transform);
        float seconds = GameRandom.Range(2, 4.5f);
        foreach (var strip in curtainPieces)
            strip.PunchRotation(new(GameRandom.Range(5, 12f), 0, 0), seconds, vibrato: GameRandom.Range(4, 7));
        CallAfter(seconds, () => isTapping = false);
    }
}
