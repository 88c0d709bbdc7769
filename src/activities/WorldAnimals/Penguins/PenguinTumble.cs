namespace Mobbi.WorldAnimals;

/// <summary>Tumble of a penguin through the air into the pond, after being knocked over by a sliding penguin.</summary>
sealed class PenguinTumble
{
    /// <summary>Height of the rotation pivot above the penguin's feet, in units.</summary>
    const float PivotHeight = .63f;

    /// <summary>Gravity for the tumbling penguin, in units per second squared.</summary>
    const float Gravity = 30;

    /// <summary>Sideways rotation speed of the tumbling penguin, in degrees per second.</summary>
    const float RollSpeed = 100;

    /// <summary>
    /// Forward rotation speed of the tumbling penguin, in degrees per second for each unit per second of the sliding penguin's speed.
    /// </summary>
    const float DegreesPerUnit = 100;

    readonly Transform penguin;
    readonly float speed;
    readonly int side;
    Vector3 velocity;
    Vector3 pivot;

    /// <summary>Starts the tumble of a penguin that a sliding penguin has hit.</summary>
    /// <param name="speed">Speed of the sliding penguin, in units per second.</param>
    /// <param name="side">Side of the row to which the penguin falls: -1 for the front, 1 for the back.</param>
    public PenguinTumble(Transform penguin, float speed, int side)
    {
        this.penguin = penguin;
        this.speed = speed;
        this.side = side;
        velocity = new(speed * GameRandom.Range(.15f, .35f), 2 * speed, side * speed * GameRandom.Range(.2f, .4f));
        pivot = penguin.Position + penguin.Up * PivotHeight;
    }

    public Vector3 Velocity => velocity;

    public bool IsAboveWater => pivot.Y > LandingRoute.SwimDepth;

    /// <summary>Moves and rotates the tumbling penguin for one frame.</summary>
    public void Advance()
    {
        pivot += velocity * Time.Delta;
        velocity.Y -= Gravity * Time.Delta;
        penguin.RotateInWorld(x: side * RollSpeed * Time.Delta, z: DegreesPerUnit * speed * Time.Delta);
        penguin.Position = pivot - penguin.Up * PivotHeight;
    }
}
