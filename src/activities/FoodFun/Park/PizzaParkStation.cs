namespace Mobbi.FoodFun;

/// <summary>A place of the park where people stand or sit (occupy pegs) and queue (wait pegs), and where a pizza may lie.</summary>
public abstract class PizzaParkStation : Component
{
    public List<BaseSnapPeg> waitPegs = [];
    public List<BaseSnapPeg> occupyPegs = [];

    /// <summary>Where a pizza lies; only stall and table have a spot for that.</summary>
    public Transform ItemRef = null!;

    public BaseSnapPeg FloorPeg => occupyPegs[0];

    public BaseSnapPeg FloorPeg2 => occupyPegs[1];

    public bool IsHumanOccupying(Human human) => human.Seat is { } peg && occupyPegs.Contains(peg);

    public bool IsHumanWaiting(Human human) => human.Seat is { } peg && waitPegs.Contains(peg);

    public bool IsPizzaPresent(Pizza pizza) => pizza.Transform.Parent == ItemRef;

    public BaseSnapPeg? GetAvailableWaitPeg(bool random) => GetAvailablePeg(waitPegs, random);

    public BaseSnapPeg? GetAvailableOccupyPeg(bool random) => GetAvailablePeg(occupyPegs, random);

    public Animal? GetOccupant(int index) => occupyPegs[index].AttachedItemAsAnimal;

    public void AssignItem(SceneObject item) => item.Transform.PlaceOn(ItemRef);

    protected override void OnCreated() => ItemRef ??= Transform;

    protected static BaseSnapPeg? GetAvailablePeg(List<BaseSnapPeg> pegs, bool random)
    {
        var free = pegs.FindAll(static peg => peg.AttachedItem is null);
        return random ? free.RandomElement() : free.FirstOrDefault();
    }
}
