namespace Mobbi.Test;

/// <summary>Facial expression picker. Shows the tapped cell of the expression atlas on another renderer.</summary>
public sealed class FaceTest : Component, IPointerDown
{
    const int Columns = 4;
    const int Rows = 8;

    /// <summary>Size of one cell of the expression atlas, in UV coordinates (0 to 1).</summary>
    public static readonly Vector2 Cell = new(1f / Columns, 1f / Rows);

    public Renderer faceTestRenderer = null!;

    public void OnPointerDown(PointerEvent pointer)
    {
        var fraction = Transform.PointFromWorld(pointer.WorldPosition) / this.Require<BoxCollider>().Size + new Vector3(.5f);
        Show(Math.Clamp((int)(fraction.X * Columns), 0, Columns - 1), Math.Clamp((int)(fraction.Y * Rows), 0, Rows - 1));
    }

    public void RandomFace() => Show(GameRandom.Range(0, Columns), GameRandom.Range(0, Rows));

    // Displays the facial expression at a column and a row of the texture atlas. Both indices start at 0 in the lower left corner.
    void Show(int column, int row) => faceTestRenderer.Material.Properties.Set(Surface.DecalOffset, new Vector2(column, row) * Cell);
}
