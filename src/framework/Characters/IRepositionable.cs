namespace Mobbi;

/// <summary>Figure that moves to a free position after it has been dropped on the floor. See <see cref="FreeSpaceSearch"/>.</summary>
public interface IRepositionable
{
    Transform Transform { get; }

    /// <summary>Whether the figure can step aside: it stands idle on the floor, and has neither a seat nor a task.</summary>
    bool CanStepAside { get; }

    /// <summary>
    /// Whether the figure currently keeps its position, so that other figures have to avoid it. It may be standing, seated or busy.
    /// </summary>
    bool IsStationary => CanStepAside;

    /// <summary>Clamps a position to the area in which the player can drag the figure. By default, all positions are allowed.</summary>
    Vector3 ClampToBounds(Vector3 position) => position;

    /// <summary>
    /// Makes the figure stand up if it sits on the floor, or end an endless activity, so that it can walk. Has no effect by default.
    /// </summary>
    void GetUp() { }

    /// <summary>Plays the walk animation while <see cref="FreeSpaceSearch"/> moves the figure.</summary>
    /// <param name="speed">Speed in units per second. 0 returns to the regular animation.</param>
    void AnimateSteps(float speed) { }
}
