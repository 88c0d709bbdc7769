namespace Mobbi.TrainSetGo;

/// <summary>Keeps its place before the viewer when the world comes round.</summary>
public interface ICanWarp
{
    void Warp(Vector3 vector);
}
