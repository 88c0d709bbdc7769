using static Toybox.Toys.People.NeckwearModels;

namespace Toybox.Toys.People;

/// <summary>Accessory that is worn around the neck. It also hides the missing neck of figures.</summary>
public sealed record Neckwear(Model Model)
{
    public static Neckwear Scarf => field ??= new(Model.Create(DrawScarf));

    /// <summary>Scarf tied in front, worn by sailors, cooks and train drivers.</summary>
    public static Neckwear Kerchief => field ??= new(Model.Create(DrawKerchief));

    /// <summary>Clown's ruff.</summary>
    public static Neckwear Ruff => field ??= new(Model.Create(DrawRuff));

    /// <summary>Flower garland that is worn around the neck.</summary>
    public static Neckwear Garland => field ??= new(Model.Create(DrawGarland));

    public static Neckwear Lifejacket => field ??= new(Model.Create(DrawLifejacket));

    /// <summary>Camera on a strap.</summary>
    public static Neckwear Camera => field ??= new(Model.Create(DrawCamera));
}
