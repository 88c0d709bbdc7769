namespace Mobbi;

/// <summary>Object on a <see cref="BrickBuilding"/> that takes up space: a brick, an animal or another figure.</summary>
public interface IOutlined
{
    /// <summary>Closed outline of the object at its latest position, in the XY plane of the world.</summary>
    Vector2[] OutlineWorld { get; }

    /// <summary>Moves the outline to the current position of the object.</summary>
    void UpdateWorldOutline();
}
