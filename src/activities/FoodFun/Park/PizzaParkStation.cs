namespace Mobbi.FoodFun;

/// <summary>
/// Base class for park stations, such as the swing and the table. Characters stand or sit on a station's occupy pegs, and queue on its wait
/// pegs. Both are snap pegs (<see cref="BaseSnapPeg"/>).
/// </summary>
public abstract class PizzaParkStation : Component
{
    public List<BaseSnapPeg> waitPegs = [];
    public List<BaseSnapPeg> occupyPegs = [];

    /// <summary>Position for a pizza on the station. Only set for the pizza stall and the table.</summary>
    public Transform ItemRef = null!;

    /// <summary>First occupy peg of the station.</summary>
    public BaseSnapPeg FloorPeg => occupyPegs[0];

    /// <summary>Second occupy peg of the station.</summary>
    public BaseSnapPeg FloorPeg2 => occupyPegs[1];

    protected override void OnCreated() => ItemRef ??= Transform;

    public bool IsHumanOccupying(Human human) => human.Seat is { } peg && occupyPegs.Contains(peg);

    public bool IsHumanWaiting(Human human) => human.Seat is { } peg && waitPegs.Contains(peg);

    public bool IsPizzaPresent(Pizza pizza) => pizza.Transform.Parent == ItemRef;

    public BaseSnapPeg? GetAvailableWaitPeg(bool random) => GetAvailablePeg(waitPegs, random);

    public BaseSnapPeg? GetAvailableOccupyPeg(bool random) => GetAvailablePeg(occupyPegs, random);

    public Animal? GetOccupant(int index) => occupyPegs[index].AttachedItemAsAnimal;

    public void AssignItem(SceneObject item) => item.Transform.AttachTo(ItemRef);

    protected static BaseSnapPeg? GetAvailablePeg(List<BaseSnapPeg> pegs, bool random)
    {
        var free = pegs.FindAll(static peg => peg.AttachedItem is null);
        return random ? free.RandomElement() : free.FirstOrDefault();
    }
}
