namespace Mobbi;

/// <summary>Sets the sorting layer and sorting order of a renderer, which determine its draw order.</summary>
public class SortingController : Component
{
    /// <summary>Renderer to sort. Defaults to the one on the same object.</summary>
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
