namespace Mobbi.AirplaneAdventures;

/// <summary>Food that always ends in somebody's hands, unless it is flicked away.</summary>
public sealed class WW_FoodItem : DraggedFood
{
    readonly List<ICanHoldItem> holders = [];

    public WW_FoodItem() => passesWalkers = true;

    public event Action<WW_FoodItem>? OnDestroyEvent, OnBeginDragEvent, OnEndDragEvent;

    protected override IReadOnlyList<ICanHoldItem> Holders => holders;

    public void AddHolders(IEnumerable<ComplexCharacter> characters) => holders.AddRange(characters);

    protected override void HandlePickedUp() => OnBeginDragEvent?.Invoke(this);

    protected override void HandleLetGo() => OnEndDragEvent?.Invoke(this);

    protected override void OnDestroyed() => OnDestroyEvent?.Invoke(this);
}
