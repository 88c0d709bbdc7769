namespace Mobbi.WorldAnimals;

/// <summary>Sits on a boulder beside the pagoda and watches. A finger carries it before the doors: behind them it would vanish.</summary>
public sealed class Owl : Animal
{
    /// <summary>The depth in which it is carried.</summary>
    public float dragDepth;

    public override Plane GetDraggingPlane() => DragPlane.Through(new(0, 0, dragDepth));
}
