namespace Mobbi;

/// <summary>Character that walks to a free position after it has been dropped on the floor. See <see cref="FreeSpaceSearch"/>.</summary>
public interface IRepositionable
{
    Transform Transform { get; }

    /// <summary>Whether the character can step aside: it stands idle on the floor, with no seat and no task.</summary>
    bool CanStepAside { get; }

    /// <summary>Whether the character stays where it is, so that others have to avoid it. It may be standing, seated or busy.</summary>
    bool IsStationary => CanStepAside;

    /// <summary>Clamps a position to the area in which the player can drag the character. Unlimited by default.</summary>
    Vector3 ClampToBounds(Vector3 position) => position;

    /// <summary>
    /// Makes the character ready to return onto the screen: it stands up from the floor or ends an endless activity. Does nothing by
    /// default.
    /// </summary>
    void GetUp() { }

    /// <summary>Plays the walk animation while <see cref="FreeSpaceSearch"/> moves the character.</summary>
    /// <param name="speed">Walking speed in units per second. 0 to return to the regular animation.</param>
    void AnimateSteps(float speed) { }
}
