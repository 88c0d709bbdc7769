namespace Mobbi.AirplaneAdventures;

/// <summary>Movement of a character down a slide. The steeper the slide, the faster the character accelerates.</summary>
sealed class SlideRide(WW_Character character, Line line, float startSpeed)
{
    /// <summary>Acceleration on a vertical slide, in units per second squared.</summary>
    const float MaxAcceleration = 30;

    /// <summary>Fraction of the speed lost to drag per second.</summary>
    const float Drag = .5f;

    const float JumpSeconds = .5f;

    readonly Vector3 startPosition = character.Transform.Position;
    readonly Quaternion startRotation = character.Transform.Rotation;

    /// <summary>Distance covered on the slide so far, in units.</summary>
    float distance;

    /// <summary>Speed of the character on the slide, in units per second.</summary>
    public float Speed { get; private set; } = startSpeed;

    /// <summary>Whether the character is still on the slide.</summary>
    public bool IsOnSlide => distance < line.Length;

    Transform Transform => character.Transform;

    /// <summary>Animates the character's jump from its original position to the top of the slide.</summary>
    public Wait JumpOntoSlide() => character.Over(JumpSeconds, t =>
    {
        var position = Vector3.Lerp(startPosition, line.GetPoint(0), t).Add(y: Curves.Arc(t, 0, 1));
        Transform.SetPose(position, Blend.Lerp(startRotation, GetRotation(0), t));
    });

    /// <summary>Accelerates the character according to the slope, and moves it. Must be called once per frame.</summary>
    public void Accelerate()
    {
        Transform.Rotation = GetRotation(distance);
        float steepness = 1 - Angle.Between(-Vector3.UnitY, Transform.Forward) / 90;
        Speed += steepness * MaxAcceleration * Time.Delta;
        distance += Speed * Time.Delta;
        Transform.Position = line.GetPoint(distance);
    }

    /// <summary>Slows the character down by one frame's worth of drag.</summary>
    public void Brake() => Speed *= 1 - Drag * Time.Delta;

    /// <summary>Moves the character to the end of the slide immediately.</summary>
    public void MoveToEnd() => Transform.SetPose(line.GetPoint(line.Length), GetRotation(line.Length));

    Quaternion GetRotation(float lineDistance) => line.GetRotation(lineDistance, Line.RotationCalculationMode.LinePointRotations);
}
