namespace Quillmark;

public interface IUpdatable
{
    /// <summary>Called once a frame.</summary>
    void Update();
}
