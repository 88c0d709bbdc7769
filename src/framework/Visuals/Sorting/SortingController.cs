namespace Mobbi;

/// <summary>Gives a renderer its place among the things that are drawn over each other.</summary>
public class SortingController : Component
{
    /// <summary>The one on its own object, if the scene names no other.</summary>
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
        Sortinglayer = sortingLayer;
        SortingOrder = sortingOrder;
    }
}
