namespace Mobbi.WorldAnimals;

/// <summary>Slide of a penguin down a path on its belly. It accelerates more on steeper slopes.</summary>
sealed class BellySlide(Transform penguin, Line path)
{
    /// <summary>Acceleration of the sliding penguin on a vertical slope, in units per second squared.</summary>
    const float Gravity = 20;

    /// <summary>Fraction of its speed that the sliding penguin loses per second.</summary>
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

    /// <summary>Moves the penguin down the path for one frame.</summary>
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
