namespace Mobbi.TrainSetGo;

/// <summary>Object that moves along when the train teleports, so that it stays in the same place on the screen.</summary>
public interface ICanWarp
{
    /// <summary>Moves the object instantly by a world-space offset when the train teleports.</summary>
    void Warp(Vector3 vector);
}
