namespace Mobbi.HomeDecorating;

/// <summary>Framed photo that the player can hang on the wall.</summary>
/// <param name="Name">Name of the subject.</param>
/// <param name="Sound">Name of the sound that plays when the photo is tapped.</param>
sealed record Photo(Portrait Portrait, string Name, string Sound, PhotoBackground Background)
{
    /// <summary>Creates a photo of a whole toy.</summary>
    public Photo(IPrefab toy, string sound, PhotoBackground background) : this(new Portrait(toy), toy.Name, sound, background) { }

    /// <summary>Creates a close-up photo of a person's face.</summary>
    public static Photo OfFace(Appearance appearance, string sound) =>
        new(new Portrait(Toy.Person(appearance)) { CloseUpJoint = Joint.Head }, appearance.Name, sound, PhotoBackground.Room);

    /// <summary>Adds a button for the framed photo to the tray of a sticker game.</summary>
    /// <param name="frameIndex">Index of the frame, which determines its shape and colour.</param>
    public StickerUIElement AddTo(StickerGame game, int frameIndex)
    {
        var frame = PhotoFrames.CreateTexture(frameIndex, Background);
        var button = game.CreateTrayButton<Sticker>(frame, Sound, Wallpapers.PhotoSize, name: $"Photo of {Name}");
        var picture = Portrait with { Width = 256, Margin = .03f };
        return button.WithOverlay(picture.CreateTexture(), scale: .68f);
    }
}
