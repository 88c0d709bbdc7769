using static Toybox.Toys.People.BackAccessoryModels;

namespace Toybox.Toys.People;

/// <summary>Accessory worn on the back, such as a rucksack, a cape or wings.</summary>
public sealed record BackAccessory(Model Model)
{
    public static BackAccessory Rucksack => field ??= new(Model.Create(DrawRucksack));

    /// <summary>Diver's air tank.</summary>
    public static BackAccessory Tank => field ??= new(Model.Create(DrawTank));

    /// <summary>Astronaut's jetpack with two nozzles.</summary>
    public static BackAccessory Jets => field ??= new(Model.Create(DrawJetpack));

    public static BackAccessory Cape => field ??= new(Model.Create(DrawCape));

    /// <summary>Fairy wings.</summary>
    public static BackAccessory Wings => field ??= new(Model.Create(DrawWings));

    /// <summary>Shoulder bag with a strap across the chest.</summary>
    public static BackAccessory Satchel => field ??= new(Model.Create(DrawSatchel));
}
