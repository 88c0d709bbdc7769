namespace Mobbi.FamilyCamping;

/// <summary>Water that splashes where it is touched.</summary>
public class CampingFunRiver : Component, IPointerDown
{
    public SplashController splashController = null!;

    void IPointerDown.OnPointerDown(PointerEvent finger) => splashController.SplashAt(finger.Point, Chance.Between(.75f, 1));
}
