using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.RecycleAndGo;

namespace Mobbi.RecycleAndGo;

/// <summary>
/// Registers the RecycleAndGo play set and its three sub-scenes: a sorting hall, a machine that makes gifts, and a maze for bin trucks.
/// </summary>
public static class RecycleAndGoSet
{
    /// <summary>Prefab of a bin from the sorting hall, for the play set's image in the menu.</summary>
    public static IPrefab Bin { get; } = SortingBinModel.Create(Bins.Green);

    /// <summary>Prefab of a rubbish bag from the sorting hall, for the play set's image in the menu.</summary>
    public static IPrefab Bag { get; } = new Toy { Name = "Bag", Model = RubbishBag.Model, Colour = Bins.Green };

    public static void Register()
    {
        RecyclingSounds.Book.Install();
        PlaySet.Register("RecycleAndGo", static () => new RecycleAndGoScene(),
            ("Sorting", static () => new SortingScene(), new(Text.SO_header, Goal.iq_match_sort)),
            ("Machine", static () => new MachineScene(), new(Text.MN_header, Goal.iq_foster_curiosity)),
            ("BinDay", static () => new BinDayScene(), new(Text.BD_header, Goal.iq_logical_thinking)));
    }
}
