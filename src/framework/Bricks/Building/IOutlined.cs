namespace Mobbi;

/// <summary>Object that takes up space on a <see cref="BrickBuilding"/>, such as a brick, a person or an animal.</summary>
public interface IOutlined
{
    /// <summary>Closed outline of the object at its latest position, in the XY plane of the world.</summary>
    Vector2[] OutlineWorld { get; }

    /// <summary>Moves the outline to the current position of the object.</summary>
    void UpdateWorldOutline();
}
