namespace Mobbi.FamilyCamping;

/// <summary>Water surface that splashes where the player touches it. Touching a waterfall makes a splash at its foot.</summary>
public class CampingFunRiver : Component, IPointerDown
{
    public SplashController splashController = null!;

    void IPointerDown.OnPointerDown(PointerEvent pointer) =>
        splashController.SplashAt(pointer.WorldPosition with { Y = Transform.Position.Y }, GameRandom.Range(.75f, 1));
}
