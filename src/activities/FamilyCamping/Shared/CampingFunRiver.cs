namespace Mobbi.FamilyCamping;

/// <summary>Component for water that splashes where the player touches it. A touch on a waterfall splashes at its foot.</summary>
public class CampingFunRiver : Component, IPointerDown
{
    public SplashController splashController = null!;

    void IPointerDown.OnPointerDown(PointerEvent pointer) =>
        splashController.SplashAt(pointer.WorldPosition with { Y = Transform.Position.Y }, GameRandom.Range(.75f, 1));
}
