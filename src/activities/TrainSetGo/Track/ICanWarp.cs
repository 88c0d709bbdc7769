namespace Mobbi.TrainSetGo;

/// <summary>Implemented by objects that move along when the train teleports, so that their position on the screen stays the same.</summary>
public interface ICanWarp
{
    /// <summary>Moves the object immediately by an offset in world coordinates. Called when the train teleports.</summary>
    void Warp(Vector3 vector);
}
