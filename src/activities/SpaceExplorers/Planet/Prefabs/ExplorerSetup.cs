namespace Mobbi.SpaceExplorers;

/// <summary>Extension methods that make explorers and flags touchable and draggable to a peg.</summary>
static class ExplorerSetup
{
    /// <summary>Adds an explorer component, and makes the object touchable and draggable to a peg.</summary>
    /// <param name="lane">World-space z coordinate of the lane that the explorer moves along.</param>
    /// <param name="touchHeight">Height of the box collider's centre, in units.</param>
    public static T AddExplorer<T>(this SceneObject root, PlanetMissionController game, float lane, Vector3 touchSize, float touchHeight)
        where T : PlanetExplorer, new()
    {
        root.Transform.Sizing = Sizing.Toy;
        root.AddTouchArea(touchSize, new(0, touchHeight, 0));
        var explorer = root.Add<T>();
        explorer.game = game;
        explorer.lane = lane;
        (explorer.SnapHole, explorer.draggableItem) = root.AddDragging(explorer);
        return explorer;
    }

    /// <summary>Makes an item draggable to a peg by adding the necessary components.</summary>
    public static (BaseSnapHole Hole, DraggableItem Draggable) AddDragging(this SceneObject root, Component item)
    {
        var hole = root.AddChild("Hole").Add<BaseSnapHole>();
        var draggable = root.Add<DraggableItem>();
        draggable.snappableItem = item;
        draggable.snapHole = hole;
        return (hole, draggable);
    }
}
