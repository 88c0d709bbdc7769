namespace Mobbi;

/// <summary>Sets the sorting layer and the sorting order of a renderer, which determine its drawing order.</summary>
public class SortingController : Component
{
    /// <summary>Renderer whose sorting layer and order are set. By default, the renderer of this object.</summary>
    public Renderer? renderer;

    string sortingLayer = SortingLayers.Default;
    int sortingOrder;

    public string Sortinglayer
    {
        get => sortingLayer;
        set
        {
            sortingLayer = value;
            renderer?.SortingLayer = value;
        }
    }

    public int SortingOrder
    {
        get => sortingOrder;
        set
        {
            sortingOrder = value;
            renderer?.SortingOrder = value;
        }
    }

    protected override void OnCreated()
    {
        renderer ??= this.Get<Renderer>();
        renderer?.SortingLayer = sortingLayer;
        renderer?.SortingOrder = sortingOrder;
    }
}
