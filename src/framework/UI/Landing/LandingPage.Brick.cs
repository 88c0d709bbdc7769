namespace Mobbi.UI;

public partial class LandingPage
{
    /// <summary>Toy brick in the intro animation of the title screen. It flies to its target position, rotating slowly.</summary>
    public sealed class Brick(UiRect rect, Vector2 target, float rotationSpeed)
    {
        // Maximum initial rotation of a brick in both directions, in degrees.
        const float MaxTilt = 45;

        // Maximum offset of the target position from the brick's initial position along each axis, in canvas units.
        const float MaxScatter = 20;

        // Maximum rotation speed in both directions, in degrees per second.
        const float MaxRotationSpeed = 4;

        const float MinFlightSeconds = 2.25f;
        const float MaxFlightSeconds = 3;

        public UiRect RectTransform => rect;

        public Vector2 TargetPosition => target;

        /// <summary>Rotation speed of the brick, in degrees per second.</summary>
        public float RotationSpeed => rotationSpeed;

        /// <summary>
        /// Hides a brick in the centre of the screen, ready for the intro animation. Its current position, slightly randomised, becomes the
        /// target position.
        /// </summary>
        internal static Brick CreateHiddenInCentre(UiRect rect)
        {
            rect.Object.IsActive = false;
            rect.Transform.LocalEulerAngles = new(0, 0, GetRandomWithin(MaxTilt));
            var target = rect.AnchoredPosition + new Vector2(GetRandomWithin(MaxScatter), GetRandomWithin(MaxScatter));
            var brick = new Brick(rect, target, GetRandomWithin(MaxRotationSpeed));
            rect.AnchoredPosition = Vector2.Zero;
            return brick;
        }

        // Returns a random number between -max and max.
        static float GetRandomWithin(float limit) => GameRandom.Range(-limit, limit);

        /// <summary>Shows the brick and makes it fly from the centre of the screen to its target position.</summary>
        internal void FlyToTarget()
        {
            rect.Object.IsActive = true;
            float duration = GameRandom.Range(MinFlightSeconds, MaxFlightSeconds);
            Tweening.To(rect, () => rect.AnchoredPosition, target, duration, position => rect.AnchoredPosition = position)
                .WithEase(Ease.OutExpo);
        }

        public void Update(float deltaTime) => rect.Transform.Rotate(z: rotationSpeed * deltaTime);
    }
}
