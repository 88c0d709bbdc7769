namespace Mobbi.UI;

public partial class LandingPage
{
    /// <summary>Flies to its place, and turns there slowly for ever.</summary>
    public sealed class Brick(UiRect rect, Vector2 target, float speed)
    {
        public UiRect RectTransform => rect;

        public Vector2 TargetPosition => target;

        /// <summary>Degrees a second.</summary>
        public float RotationSpeed => speed;

        public void Update(float deltaTime) => rect.Transform.Turn(z: speed * deltaTime);
    }
}
