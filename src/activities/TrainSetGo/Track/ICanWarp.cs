namespace Mobbi.TrainSetGo;

/// <summary>An object that jumps together with the train, so that it keeps its position on the screen.</summary>
public interface ICanWarp
{
    /// <summary>Moves the object at once.</summary>
    /// <param name="vector">Offset in world coordinates.</param>
    void Warp(Vector3 vector);
}
