using Toybox.Toys.Effects;

namespace Mobbi.FoodFun;

/// <summary>Extension methods for creating the order sheet and its stars on a canvas, laid out at the size of the small sheet.</summary>
static class OrderSheetLayout
{
    static readonly Vector2 sheetSize = new(310, 180);

    /// <summary>Adds the order sheet with the customers' cake orders, and the stars for deliveries. Both are initially hidden.</summary>
    /// <param name="emblem">Picture on the small order sheet.</param>
    public static CakeAwayUIController AddOrderSheet(this UiRect canvas, Texture emblem)
    {
        var star = new Portrait(Toy.Star()) { Yaw = 0, Pitch = 0 }.CreateTexture();
        var sheet = canvas.Object.Add<CakeAwayUIController>();
        sheet.orderSheetStartPoint = canvas.AddChild("Corner", position: new(-200, -130), anchor: new(1, 1), size: Vector2.Zero);
        sheet.orderSheetCenterPoint = canvas.AddChild("Middle", position: new(0, -70), size: Vector2.Zero);
        var board = AddBoard(canvas, sheet);
        sheet.smallOrderSheetSprite = AddSmallSheet(board, emblem);
        var large = board.AddChild("Large", sheetSize);
        sheet.largeOrderSheet = large.Object;
        sheet.customerOrdersList = [.. Enumerable.Range(0, 5).Select(_ => AddOrder(large, star))];
        sheet.orderSheetCloseButton = AddCloseButton(board);

        AddStars(canvas, sheet, star);
        board.Object.IsActive = false;
        large.Object.IsActive = false;
        sheet.orderSheetCloseButton.IsActive = false;
        sheet.starCollectableBlocker.IsActive = false;
        sheet.collectedStar.Object.IsActive = false;
        return sheet;
    }

    /// <summary>Adds the order sheet's clipboard and paper. Tapping it enlarges or shrinks the order sheet.</summary>
    static UiRect AddBoard(UiRect canvas, CakeAwayUIController sheet)
    {
        var board = AddPlate(canvas, "Order sheet", Palette.Plum, sheetSize, default).Rect;
        sheet.orderSheet = board;
        board.Object.Add<PointerRelay>().Down = _ => sheet.Toggle();
        AddPlate(board, "Paper", Palette.Milk, sheetSize, default).Rect.FillParent(new(7));
        AddPlate(board, "Clip", Palette.Honey, new(80, 24), new(0, 84));
        return board;
    }

    /// <summary>Adds the picture on the small order sheet: a cake next to three lines of text.</summary>
    static UiGroup AddSmallSheet(UiRect board, Texture emblem)
    {
        // The sheet must not receive touches, because it is invisible while the order sheet is large and would block the van.
        var sheet = board.AddChild("Small", sheetSize).Object.Add<UiGroup>(static group => group.BlocksTouches = false);
        var sheetRect = sheet.Require<UiRect>();
        sheetRect.AddImage("Cake", emblem, new(135), new(-75, -8));
        for (int line = 0; line < 3; line++) AddPlate(sheetRect, "Line", Palette.Blossom, new(120, 20), new(60, 32 - 40 * line));
        return sheet;
    }

    static SceneObject AddCloseButton(UiRect board)
    {
        var button = board.AddImage("Close", UiTextures.Disc, new(46), anchor: new(1, 0));
        button.Rect.Pivot = new(.5f);
        button.Rect.AnchoredPosition = new(-9, 10);
        button.Colour = Palette.Leaf;
        button.Rect.AddImage("Sign", UiTextures.Tick, new(30));
        return button.Object;
    }

    static void AddStars(UiRect canvas, CakeAwayUIController sheet, Texture star)
    {
        sheet.starCollectableBlocker = AddBlocker(canvas);
        int[] columns = [-2, 0, 2, -1, 1];
        sheet.starCollectables = [.. columns.Select(column => AddStar(canvas, star, GetStarPosition(column)))];
        sheet.collectedStar = canvas.AddImage("Collected star", star, new(260)).Rect;
        sheet.collectedStar.Require<UiImage>().ReceivesTouches = false;
    }

    /// <summary>Returns the position of a star in the curved row at the end of a round.</summary>
    /// <param name="column">Column of the star, with 0 at the centre.</param>
    static Vector2 GetStarPosition(int column)
    {
        const int Spacing = 270, CentreY = 385, Curvature = 18;
        return new(column * Spacing, CentreY - Curvature * column * column);
    }

    static SceneObject AddBlocker(UiRect canvas)
    {
        var blocker = canvas.AddChild("Blocker").FillParent().Object;
        blocker.Add<UiImage>(static image => image.Colour = ((RgbaColour)Palette.Plum).WithAlpha(.06f));
        blocker.Add<PointerRelay>();
        return blocker;
    }

    static CustomerOrder AddOrder(UiRect parent, Texture star)
    {
        var card = AddPlate(parent, "Order", Palette.Blossom.Mix(Palette.Milk, .6f), new(CustomerOrder.Width, 128), new(0, -2)).Rect;
        var pictures = card.AddChild("Pictures", card.Size);
        var order = card.Object.Add<CustomerOrder>();
        order.pictures = pictures.Object.Add<UiGroup>();
        order.customerSprite = pictures.AddImage("Face", star, new(54), new(0, 29));
        order.orderSprite = pictures.AddImage("Cake", star, new(52), new(0, -30));
        order.star = pictures.AddImage("Served", star, new(36), new(12, -46)).Object;
        return order;
    }

    static StarCollection AddStar(UiRect parent, Texture texture, Vector2 position)
    {
        var slot = parent.AddChild("Star", Vector2.Zero, position).Object.Add<StarCollection>();
        var star = slot.Require<UiRect>().AddImage("Picture", texture, new(280)).Rect;
        slot.star = star.Transform;
        slot.starShines = [.. Enumerable.Range(0, 4).Select(_ => star.AddImage("Shine", FireworkEffects.Twinkle, new(64)).Transform)];
        slot.Object.IsActive = false;
        return slot;
    }

    static UiImage AddPlate(UiRect parent, string name, Colour colour, Vector2 size, Vector2 position)
    {
        var plate = parent.AddPanel(name, colour, size, position);
        plate.SliceScale = MathF.Min(.25f, size.Y / 140);
        return plate;
    }
}
