namespace Mobbi.SpaceExplorers;

/// <summary>Extension methods that let the player touch explorers and flags, and drag them to a peg.</summary>
static class ExplorerSetup
{
    /// <summary>Adds an explorer with its snap hole, and makes it touchable and draggable.</summary>
    /// <param name="lane">Z coordinate at which the explorer moves, in world space.</param>
    /// <param name="touchHeight">Height of the centre of the box collider, in units.</param>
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

    /// <summary>Adds the components with which the player drags an item to a peg.</summary>
    public static (BaseSnapHole Hole, DraggableItem Draggable) AddDragging(this SceneObject root, Component item)
    {
        var hole = root.AddChild("Hole").Add<BaseSnapHole>();
        var draggable = root.Add<DraggableItem>();
        draggable.snappableItem = item;
        draggable.snapHole = hole;
        return (hole, draggable);
    }
}
