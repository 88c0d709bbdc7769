namespace Mobbi.Cars;

/// <summary>Flag at the car wash that waves when tapped.</summary>
public sealed class CarWashFlag : Component, IPointerClick
{
    public CarWashController controller = null!;

    bool isWaving;

    public void OnPointerClick(PointerEvent pointer)
    {
        controller.ResetTimeout();
        if (isWaving) return;
        isWaving = true;
        Sound.RaiseEvent(CarWashController.AudioId.Success, Transform);
        Transform.PunchRotation(new(0, 70, 0), seconds: 4, vibrato: 2).WhenDone(() => isWaving = false);
    }
}
