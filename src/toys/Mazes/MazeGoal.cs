namespace Toybox.Toys.Mazes;

/// <summary>Holds the picture of the goal, which hops twice every now and then: here is where to go.</summary>
sealed class MazeGoal : Component
{
    /// <summary>Seconds from call to call, and those of a hop.⧉2</summary>
    const float Pause = 2.4f;
    const float Hop = .4f;

    /// <summary>In units of the board.</summary>
    const float Height = 34;

    Vector3 restPosition;

    protected override void OnCreated() => restPosition = Transform.LocalPosition;

    protected override void OnUpdate()
    {
        float time = (float)(Time.Now % Pause) / Hop;
        float height = time < 2 ? MathF.Sin(time % 1 * MathF.PI) : 0;
        Transform.LocalPosition = restPosition + new Vector3(0, Height * height, 0);
        Transform.LocalScale = new(1 - .06f * height, 1 + .1f * height, 1);
    }
}
