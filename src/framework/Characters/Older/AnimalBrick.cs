namespace Mobbi;

/// <summary>An animal that sits on the seats of a <see cref="BrickBuilding"/>.</summary>
public class AnimalBrick : Animal
{
    public Silhouette? polygonCollider2d;

    Vector2[] outlineLocal = [], outlineWorld = [];

    public Vector2[] OutlineWorld => outlineWorld;

    public void UpdateWorldOutline() => SideOutline.Place(outlineLocal, Transform.Position.AsVector2(), outlineWorld);

    protected override void OnStarted()
    {
        outlineLocal = SideOutline.Around(polygonCollider2d);
        outlineWorld = new Vector2[outlineLocal.Length];
    }
}
