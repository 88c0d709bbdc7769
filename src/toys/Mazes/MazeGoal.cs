namespace Toybox.Toys.Mazes;

/// <summary>Animated goal of a maze that hops twice every few seconds to attract the player's attention.</summary>
sealed class MazeGoal : Component
{
    /// <summary>Interval between double hops, in seconds.</summary>
    const float IntervalSeconds = 2.4f;
    const float HopSeconds = .4f;

    /// <summary>Height of each hop, in board units.</summary>
    const float HopHeight = 34;

    Vector3 restPosition;

    protected override void OnCreated() => restPosition = Transform.LocalPosition;

    protected override void OnUpdate()
    {
        float time = (float)(Time.Now % IntervalSeconds) / HopSeconds;
        float height = time < 2 ? MathF.Sin(time % 1 * MathF.PI) : 0;
        Transform.LocalPosition = restPosition + new Vector3(0, HopHeight * height, 0);
        Transform.LocalScale = new(1 - .06f * height, 1 + .1f * height, 1);
    }
}
