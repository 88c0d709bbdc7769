using static Toybox.Toys.Practices.SvgPictures;

namespace Mobbi.DoctorDoctor;

/// <summary>Pictures of the patients' hands and sleeves.</summary>
static class HandPictures
{
    /// <summary>Renders the textures of a patient's hand and sleeve.</summary>
    public static ChildHands CreateHands(CharacterId id)
    {
        var appearance = DoctorCharacters.GetAppearance(id);
        var hand = RenderHandPart(mesh => BigHand.Draw(mesh, appearance.SkinColour, spread: 15, curl: 0), centreY: .15f, height: 2.8f);
        var sleeve = RenderHandPart(mesh => DrawSleeve(mesh, appearance.ClothColour), centreY: -2.8f, height: 4.2f);
        return new(id, hand, sleeve);
    }

    /// <summary>Adds images of a patient's hand and sleeve, with the palm at the centre of the parent rectangle.</summary>
    /// <param name="unit">Canvas units per unit of the hand's model.</param>
    public static (UiImage Hand, UiImage Sleeve) AddHand(this UiRect parent, float unit)
    {
        var hand = parent.AddPicture("Hand", texture: null, new(2.8f * unit), new(0, .15f * unit));
        var sleeve = parent.AddPicture("Sleeve", texture: null, new(4.2f * unit), new(.08f * unit, -2.8f * unit));
        return (hand, sleeve);
    }

    static void DrawSleeve(MeshBuilder mesh, Colour cloth)
    {
        mesh.SetPaint(cloth.WithGloss(.15f));
        mesh.AddRevolved(segments: 24, edgeRadius: .08f, new(0, -5), new(.62f, -5), new(.52f, -1.1f), new(0, -1.1f));
        mesh.SetPaint(Palette.Milk.WithGloss(.15f));
        mesh.AddRevolved(segments: 24, edgeRadius: .1f, new(0, -1.2f), new(.56f, -1.2f), new(.56f, -.88f), new(0, -.88f));
    }

    static Texture RenderHandPart(Action<MeshBuilder> draw, float centreY, float height) =>
        new Portrait(CreateToy("Hand", draw)) { Width = 384, Yaw = 0, Pitch = 0, Crop = (new(0, centreY), height) }.CreateTexture();
}
