using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.RecycleAndGo;

namespace Mobbi.RecycleAndGo;

/// <summary>The play set of what others throw away: it is sorted, made into something new, and fetched by a lorry.</summary>
public static class RecycleAndGoSet
{
    /// <summary>The hungry one of the sorting hall, for pictures.</summary>
    public static IPrefab Bin { get; } = HallToys.HungryBin(Bins.Green);

    /// <summary>What it eats.</summary>
    public static IPrefab Bag { get; } = new Toy { Name = "Bag", Model = HallToys.Bag, Colour = Bins.Green };

    public static void Register()
    {
        RecyclingSounds.Book.Install();
        PlaySet.Register("RecycleAndGo", static () => new RecycleAndGoScene(),
            ("Sorting", static () => new SortingScene(), new(Text.SO_header, Goal.iq_match_sort)),
            ("Machine", static () => new MachineScene(), new(Text.MN_header, Goal.iq_foster_curiosity)),
            ("BinDay", static () => new BinDayScene(), new(Text.BD_header, Goal.iq_logical_thinking)));
    }
}
