using static Toybox.Toys.People.NeckwearModels;

namespace Toybox.Toys.People;

/// <summary>Accessory worn around the neck. It also hides that figures have no neck.</summary>
public sealed record Neckwear(Model Model)
{
    public static Neckwear Scarf => field ??= new(Model.Create(DrawScarf));

    /// <summary>Scarf tied in front, worn by sailors, cooks and train drivers.</summary>
    public static Neckwear Kerchief => field ??= new(Model.Create(DrawKerchief));

    /// <summary>Clown's ruff.</summary>
    public static Neckwear Ruff => field ??= new(Model.Create(DrawRuff));

    /// <summary>Flower garland (lei).</summary>
    public static Neckwear Garland => field ??= new(Model.Create(DrawGarland));

    public static Neckwear Lifejacket => field ??= new(Model.Create(DrawLifejacket));

    /// <summary>Camera on a strap.</summary>
    public static Neckwear Camera => field ??= new(Model.Create(DrawCamera));
}
