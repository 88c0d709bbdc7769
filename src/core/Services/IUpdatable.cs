namespace Quillmark;

public interface IUpdatable
{
    /// <summary>Updates the object. Called once per frame.</summary>
    void Update();
}
