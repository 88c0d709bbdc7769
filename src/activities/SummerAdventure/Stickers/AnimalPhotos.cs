using Toybox.Toys.Stickers;

namespace Mobbi.SummerAdventure;

/// <summary>Stickers that look like taped-in photos of two animals, with a white border.</summary>
static class AnimalPhotos
{
    /// <summary>Adds a photo sticker of two animals. One of them laughs when the sticker wiggles.</summary>
    /// <param name="left">Species of the animal on the left.</param>
    /// <param name="right">Species of the animal on the right.</param>
    /// <param name="ground">Colour of the ground.</param>
    public static StickerUIElement AddPhotoSticker(this AnimalStickerGame game, string left, string right, Colour ground)
    {
        var animals = new Portrait
        {
            Width = 320,
            Pitch = 6,
            Yaw = 0,
            Crop = (new(0, 1.35f), 2.75f),
            Customise = sceneObject =>
            {
                AddAnimal(sceneObject, left, x: -.72f, yaw: 22);
                AddAnimal(sceneObject, right, x: .72f, yaw: -22);
            },
        }.CreateTexture();
        var element = game.CreateTrayButton<PhotoSticker>(DrawFrame(ground), size: 430, name: $"Photo of {left} and {right}");
        element.stickerTemplate.clips = [GetLaugh(left), GetLaugh(right)];
        return element.WithOverlay(animals, scale: .72f, relativeHeight: .045f);
    }

    /// <summary>Returns the laugh of an animal species as a sound clip.</summary>
    public static SoundClip GetLaugh(string species) => Sound.GetClip(Voice.ForAnimal(species).GetSoundName("laugh"));

    // Adds an animal to a sticker photo, scaled to the same height as all others.
    static void AddAnimal(SceneObject parent, string species, float x, float yaw)
    {
        var animal = Toy.Animal(species).Instantiate(parent.Transform, new(x, 0, 0), 180 + yaw);
        animal.Transform.LocalScale = new(2.3f / AnimalCatalogue.GetModel(species).RestBounds.Max.Y);
    }

    static Texture DrawFrame(Colour ground) => Texture.FromSvg($"""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 320 320'>
        <rect x='26' y='22' width='268' height='290' rx='10' fill='#3a2818' opacity='.22'/>
        <rect x='26' y='16' width='268' height='290' rx='10' fill='#fffdf6'/>
        <rect x='46' y='38' width='228' height='216' rx='5' fill='{ToHex(ground.Mix(Palette.Milk, .55f))}'/>
        <path d='M46 196 q58 -34 116 -6 t112 -8 V254 H46 Z' fill='{ToHex(ground)}'/>
        <rect x='118' y='4' width='84' height='30' fill='#fac45c' opacity='.88' transform='rotate(-4 160 18)'/>
        </svg>
        """, width: 320, height: 320);

    static string ToHex(Colour colour) => $"#{colour.Red:x2}{colour.Green:x2}{colour.Blue:x2}";
}
