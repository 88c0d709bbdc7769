namespace Mobbi.TrainSetGo;

/// <summary>Object that moves along when the train teleports, so that its position on the screen stays the same.</summary>
public interface ICanWarp
{
    /// <summary>Moves the object immediately by an offset in world coordinates.</summary>
    void Warp(Vector3 vector);
}
