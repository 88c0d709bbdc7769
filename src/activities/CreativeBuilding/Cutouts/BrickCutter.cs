namespace Mobbi.CreativeBuilding.Models;

/// <summary>Cuts the drawing of a <see cref="CutoutModel"/> into bricks.</summary>
static class BrickCutter
{
    /// <summary>
    /// Half the width of the kerf (gap) between two neighbouring bricks, in drawing units. The rounded edges of the pieces fill most of it.
    /// </summary>
    const float Kerf = 1.25f;

    /// <summary>
    /// Amount by which each drawn piece extends further into the kerf than the previous one, in drawing units. Later pieces therefore cover
    /// the edges of earlier ones.
    /// </summary>
    const float KerfReductionPerPiece = .004f;

    /// <summary>
    /// Extent of the outermost bricks from the origin, in drawing units. Large enough to include all protruding parts of the model.
    /// </summary>
    const float OuterReach = 200;

    /// <summary>Cuts the drawing of a model into bricks, and returns their plans. Bricks that look alike share a shape.</summary>
    /// <param name="rows">Rows of bricks, from bottom to top.</param>
    public static BrickPlan[] Cut(CutoutModel model, string name, BrickRow[] rows)
    {
        CutoutBrick[] bricks = [.. CreateBricks(rows)];
        for (int i = 0; i < model.Pieces.Count; i++) Distribute(model.Pieces[i], kerf: Kerf - KerfReductionPerPiece * i);
        foreach (var brick in bricks) brick.Number = model.FindNumber(brick.Region);
        var shapes = CreateShapes(bricks, name);
        float modelLeft = bricks.Min(static brick => brick.Left);
        return [.. bricks.Select(brick => brick.CreatePlan(shapes[brick], modelLeft))];

        void Distribute(CutoutPiece piece, float kerf)
        {
            if (piece.Attachment is { } attachment) FindOwner(attachment).Pieces.Add(piece);
            else
                foreach (var brick in bricks) brick.Pieces.AddRange(piece.CutTo(brick.Region.Expanded(-kerf)));
        }

        // Returns the brick that overlaps an attachment the most.
        CutoutBrick FindOwner(FlatShape attachment)
        {
            var bodyPieces = model.Pieces.Where(static piece => piece.Kind == PieceKind.Body);
            var contactPoints = attachment.GetEdgeSamples().Where(point => bodyPieces.Any(piece => piece.Shape.Contains(point)))
                .DefaultIfEmpty(attachment.Centre).ToList();
            return bricks.MaxBy(brick => contactPoints.Count(brick.Region.Contains))!;
        }
    }

    static IEnumerable<CutoutBrick> CreateBricks(BrickRow[] rows)
    {
        int layer = 0;
        foreach (var (rowIndex, row) in rows.Index())
        {
            bool isTopRow = rowIndex == rows.Length - 1;
            float bottom = layer * CutoutModel.LayerHeight;
            float top = isTopRow ? OuterReach : bottom + row.Layers * CutoutModel.LayerHeight;
            var bricks = row.ParseBricks();
            float[] cuts = GetCuts(row, bricks);
            for (int i = 0; i < bricks.Length; i++)
                yield return new(row, bricks[i], layer, region: new(new(cuts[i], bottom), new(cuts[i + 1], top)));
            layer += row.Layers;
        }
    }

    /// <summary>
    /// Returns the x coordinates of the cuts in a row of bricks. Neighbouring bricks are cut midway between them. The first and last cuts
    /// are outside the model.
    /// </summary>
    static float[] GetCuts(BrickRow row, PegRange[] bricks)
    {
        var innerCuts = bricks.Zip(bricks.Skip(1), (brick, next) => row.GetX((brick.End + next.Start) / 2f));
        return [-OuterReach, .. innerCuts, OuterReach];
    }

    static Dictionary<CutoutBrick, BrickShape> CreateShapes(CutoutBrick[] bricks, string name)
    {
        var shapes = new Dictionary<CutoutBrick, BrickShape>();
        foreach (var brick in bricks)
        {
            var knownShape = shapes.FirstOrDefault(known => known.Key.LooksLike(brick)).Value;
            shapes[brick] = knownShape ?? brick.CreateShape($"{name} {shapes.Count + 1}");
        }
        return shapes;
    }
}
