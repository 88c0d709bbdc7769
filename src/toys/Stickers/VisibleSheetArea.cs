namespace Toybox.Toys.Stickers;

/// <summary>
/// Visible area of a sticker game's background sheet: the part that is on-screen and not covered by the tray, the buttons or other objects.
/// </summary>
readonly struct VisibleSheetArea(StickerGame game)
{
    /// <summary>Moves a sticker into the visible area. Has no effect if it is already inside.</summary>
    public void MoveInside(Sticker sticker)
    {
        MoveBesideButtons(sticker.Transform);
        MoveAboveMinimum(sticker.Transform);
        MoveBelowTray(sticker);
    }

    void MoveBesideButtons(Transform sticker)
    {
        var position = sticker.LocalPosition;
        float reachableX = FindReachableX(position);
        if (reachableX != position.X) Slide(sticker, x: reachableX);
    }

    void MoveAboveMinimum(Transform sticker)
    {
        if (sticker.LocalPosition.Y < game.minStickerY) Slide(sticker, y: game.minStickerY);
    }

    void MoveBelowTray(Sticker sticker)
    {
        float halfHeight = sticker.Require<UiRect>().Height * sticker.IdentityScale.Y / 2;
        Vector3 trayCorner = game.uiPanel.Transform.PointToWorld(new(game.uiPanel.Area.Min, 0));
        float trayBottom = game.stickerContainer.Transform.PointFromWorld(trayCorner).Y;
        // A quarter of the sticker may be behind the tray.
        float topQuarterBottom = sticker.Transform.LocalPosition.Y + halfHeight / 2;
        if (topQuarterBottom > trayBottom) Slide(sticker.Transform, y: trayBottom - halfHeight);
    }

    static void Slide(Transform sticker, float? x = null, float? y = null) =>
        sticker.MoveLocalTo(seconds: .3f, x: x, y: y).WithEase(Ease.OutBack);

    /// <summary>
    /// Returns the nearest x coordinate where a sticker is on-screen and not covered by a button. Searches from the given position towards
    /// the centre of the sheet.
    /// </summary>
    float FindReachableX(Vector3 position)
    {
        const int MaxSteps = 20;
        const float StepTowardsCentre = .95f;
        for (int i = 0; i < MaxSteps && IsOutOfReach(position); i++) position.X *= StepTowardsCentre;
        return position.X;
    }

    /// <summary>Whether a position on the sheet is off-screen to the left or right, or covered by a button.</summary>
    bool IsOutOfReach(Vector3 position)
    {
        var pixel = game.Camera.ToScreen(game.stickerContainer.Transform.PointToWorld(position)).AsVector2();
        return pixel.X < 0 || pixel.X > Screen.Width || Pointers.FindHits(pixel) is [{ Layer: >= Pointers.TopLayer }, ..];
    }
}
