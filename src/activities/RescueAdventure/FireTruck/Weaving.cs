namespace Mobbi.RescueAdventure;

/// <summary>Weaving movement of the police bike within its lane, with random changes of direction.</summary>
sealed class Weaving
{
    /// <summary>Sideways speed of the police bike, in units per second.</summary>
    const float Speed = .5f;

    /// <summary>Maximum distance of the police bike from the centre of its lane, in units.</summary>
    const float MaxOffset = .4f;

    /// <summary>Time between the last change of direction and the next one, in seconds.</summary>
    float turnInterval = 2;

    float timeSinceTurn;

    /// <summary>Current sideways direction of the police bike: 1 or -1.</summary>
    float direction = 1;

    /// <summary>Returns the police bike's next offset from the centre of its lane, in units. Must be called once per frame.</summary>
    /// <param name="offset">Current offset, in units.</param>
    public float Advance(float offset)
    {
        if (timeSinceTurn >= turnInterval)
        {
            direction = -direction;
            timeSinceTurn = 0;
            turnInterval = GameRandom.Range(2, 3f);
        }
        timeSinceTurn += Time.Delta;
        return Math.Clamp(offset + direction * Speed * Time.Delta, -MaxOffset, MaxOffset);
    }
}
