namespace Mobbi.WorldAnimals;

/// <summary>Movement of a penguin that slides down a path on its belly. The steeper the path, the more the penguin accelerates.</summary>
sealed class BellySlide(Transform penguin, Line path)
{
    /// <summary>Acceleration on a vertical slope, in units per second squared.</summary>
    const float Gravity = 20;

    /// <summary>Fraction of the speed that the penguin loses per second.</summary>
    const float Drag = .5f;

    float distance;

    /// <summary>Speed of the penguin, in units per second.</summary>
    public float Speed { get; private set; }

    /// <summary>Position at the top of the slide.</summary>
    public Vector3 StartPosition => path.GetPoint(0);

    /// <summary>Rotation of the penguin at the top of the slide.</summary>
    public Quaternion StartRotation => GetRotation();

    public bool IsAtEnd => distance >= path.Length;

    /// <summary>Starts the slide.</summary>
    /// <param name="speed">Initial speed, in units per second.</param>
    public void Start(float speed) => Speed = speed;

    /// <summary>Moves the penguin down the path by one frame's distance.</summary>
    public void Advance()
    {
        penguin.Rotation = GetRotation();
        float steepness = (90 - Angle.Between(-Vector3.UnitY, penguin.Forward)) / 90;
        Speed += steepness * Gravity * Time.Delta;
        distance += Speed * Time.Delta;
        penguin.Position = path.GetPoint(distance);
        Speed *= 1 - Drag * Time.Delta;
    }

    Quaternion GetRotation() => path.GetRotation(distance, Line.RotationCalculationMode.LinePointRotations);
}
