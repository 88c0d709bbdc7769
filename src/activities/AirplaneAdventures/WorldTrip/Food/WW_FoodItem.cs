namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Food that jumps into the hands of nearby characters while it is dragged. When released, it stays with the character unless it is thrown.
/// </summary>
public sealed class WW_FoodItem : DraggableFood
{
    /// <summary>Z coordinate at which the food is dragged.</summary>
    public float dragZPos;

    readonly List<ICanHoldItem> holders = [];

    public WW_FoodItem() => ignoresWalkers = true;

    public event Action<WW_FoodItem>? OnDestroyEvent, OnBeginDragEvent, OnEndDragEvent;

    protected override IReadOnlyList<ICanHoldItem> Holders => holders;

    public void AddHolders(params IEnumerable<ComplexCharacter> characters) => holders.AddRange(characters);

    protected override void OnCreated() => dragPlane = DragPlane.CreateThrough(new(0, 0, dragZPos));

    protected override void HandlePickedUp() => OnBeginDragEvent?.Invoke(this);

    protected override void HandleRelease() => OnEndDragEvent?.Invoke(this);

    protected override void OnDestroyed() => OnDestroyEvent?.Invoke(this);
}
