namespace Mobbi;

/// <summary>Somebody who finds himself a place when he has been put down: see <see cref="FreeSpaceSearch"/>.</summary>
public interface IRepositionable
{
    Transform Transform { get; }

    /// <summary>It stands idle on the floor, and neither a seat nor an errand keeps it in its place.</summary>
    bool CanStepAside { get; }

    /// <summary>It stays where it is for now, free or on a seat, at work or laughing: others make room for it.</summary>
    bool IsStationary => CanStepAside;

    /// <summary>A place, or the nearest one to that where fingers may put it.</summary>
    Vector3 ClampToBounds(Vector3 position) => position;

    /// <summary>Whoever has only sat down where it was stands up, and is free.</summary>
    void GetUp() { }

    /// <summary>Moves its feet as if it walked so fast, while it steps aside; at 0 they do what they would do without that.</summary>
    void AnimateSteps(float speed) { }
}
