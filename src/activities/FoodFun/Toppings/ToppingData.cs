namespace Mobbi.FoodFun;

/// <summary>Prefabs for all topping types, and the number of slots and types in each level of the pizza puzzle.</summary>
public sealed class ToppingData
{
    public enum ToppingType { Basil, Ham, Mushroom, Olive, Pepperoni, Pineapple, Tomato }

    /// <summary>Prefabs for one pizza. Each topping type has an empty slot and the topping itself.</summary>
    public sealed record Toppings(int NumSlots, List<SceneObject> EmptySlotPrefabs, List<SceneObject> ToppingPrefabs)
    {
        public int NumToppings => ToppingPrefabs.Count;
    }

    /// <summary>Number of slots and topping types in each level. The last level repeats.</summary>
    static readonly (int Slots, int Kinds)[] levels =
        [(5, 1), (6, 2), (6, 3), (7, 4), (7, 2), (8, 3), (8, 4), (9, 3), (9, 4), (8, 5), (10, 5)];

    public Dictionary<ToppingType, SceneObject> emptyToppingPrefabs = [];
    public Dictionary<ToppingType, SceneObject> toppingPrefabs = [];

    readonly ToppingType[] allTypes = Enum.GetValues<ToppingType>();

    public Toppings GetToppingData(int level)
    {
        var (slots, kinds) = levels[Math.Min((uint)level, levels.Length - 1)];
        GameRandom.Shuffle(allTypes);
        return new(slots, [.. allTypes[..kinds].Select(GetEmptySlot)], [.. allTypes[..kinds].Select(GetTopping)]);
    }

    public SceneObject GetEmptySlot(ToppingType type) => emptyToppingPrefabs[type];

    public SceneObject GetTopping(ToppingType type) => toppingPrefabs[type];
}
