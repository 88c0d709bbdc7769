using Mobbi;

namespace Toybox.Toys.Stickers;

/// <summary>Creates stickers that show a large number. The game speaks the number aloud.</summary>
public static class NumberStickers
{
    /// <summary>Creates the prefab of a number sticker's tray button. Number stickers are never mirrored, to keep them readable.</summary>
    /// <param name="number">Number from 1 to 9.</param>
    /// <param name="word">English word for the number.</param>
    public static StickerUIElement CreateNumberButton(this StickerGame game, int number, string word, Colour colour)
    {
        var toy = new Toy
        {
            Name = $"Number {number}",
            CollisionShapes = [],
            Model = Model.Create(mesh => mesh.SetPaint(colour).AddGlyph((char)('0' + number), height: 3, thickness: .15f)),
        };
        var picture = StickerPrefabs.RenderPicture(toy, yaw: 0);
        return game.CreateTrayButton<Sticker>(picture, word, size: 280, mirrorable: false, name: toy.Name);
    }
}
