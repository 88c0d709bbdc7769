namespace Mobbi.FeelingGood;

/// <summary>3D models of the giant figure's heads, hairstyles and hats. The pivot is at the neck.</summary>
static class HeadModels
{
    public static readonly RiggedModel[] Hairstyles =
    [
        CreateHair(Hair.Afro, HairColour.Dark),
        CreateHair(Hair.Bunches, HairColour.Ginger),
        CreateHair(Hair.Quiff, new(0x2FA8D8)),
        CreateHair(Hair.Curly, new(0xF06AA8)),
        CreateHairWithHat(Hair.Short, HairColour.Brown, PartyHats.Crown, Palette.Honey),
        CreateHair(Hair.Plaits, HairColour.Blond),
        CreateHairWithHat(Hair.Short, HairColour.Black, WorkHats.Chef, Palette.Milk),
        CreateHairWithHat(Hair.Waves, new(0x8A5CC8), PartyHats.Party, Palette.Lime),
    ];

    public static RiggedModel CreateHead(Feeling feeling)
    {
        var model = CreateHeadRig();
        HeadBuilder.AddHead(model, new() { SkinColour = feeling.SkinColour, Face = feeling.Face });
        return model;
    }

    static RiggedModel CreateHair(Hair hair, Colour colour)
    {
        var model = CreateHeadRig();
        model.AddPart(Joint.Head, hair.Rim, colour);
        model.AddPart(Joint.Head, hair.Crown, colour);
        return model;
    }

    /// <summary>Creates the model of a hat, including the hair visible below it.</summary>
    static RiggedModel CreateHairWithHat(Hair hair, Colour hairColour, Hat hat, Colour hatColour)
    {
        var model = CreateHeadRig();
        model.AddPart(Joint.Head, hair.Rim, hairColour);
        if (hat.KeepsCrown) model.AddPart(Joint.Head, hair.Crown, hairColour);
        model.AddPart(Joint.Head, hat.Model, hatColour);
        if (hat.Details is { } details) model.AddPart(Joint.Head, details, hatColour);
        return model;
    }

    static RiggedModel CreateHeadRig()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Head, Joint.Root, default);
        return model;
    }
}
