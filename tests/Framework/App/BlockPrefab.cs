namespace Toybox.Framework.Tests;

/// <summary>Prefab of a simple test object: a sphere with a box collider.</summary>
sealed class BlockPrefab(Sizing sizing = Sizing.Toy) : IPrefab
{
    public string Name => "Block";

    public Sizing Sizing => sizing;

    public void Build(SceneObject sceneObject)
    {
        sceneObject.Add<ModelRenderer>().Model = Model.Create(static mesh => mesh.AddSphere(default, radius: 1, detail: 4));
        sceneObject.Add<BoxCollider>().Size = new(2);
    }
}
