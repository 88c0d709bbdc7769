namespace Mobbi;

/// <summary>A figure that moves to a free position when it is put down. See <see cref="FreeSpaceSearch"/>.</summary>
public interface IRepositionable
{
    Transform Transform { get; }

    /// <summary>Whether the figure stands idle on the floor and may be moved, which a seat or a task prevents.</summary>
    bool CanStepAside { get; }

    /// <summary>Whether the figure stays at its position for now, standing, seated or busy, so that others have to avoid it.</summary>
    bool IsStationary => CanStepAside;

    /// <summary>Returns the nearest position to which the player may drag the figure. By default, that is any position.</summary>
    Vector3 ClampToBounds(Vector3 position) => position;

    /// <summary>Makes a figure stand up that sits on the floor, so that it can move.</summary>
    void GetUp() { }

    /// <summary>
    /// Plays the walk animation at the given speed in units per second, while <see cref="FreeSpaceSearch"/> moves the figure. 0 returns to
    /// the regular animation.
    /// </summary>
    void AnimateSteps(float speed) { }
}
