namespace Toybox.Engine.Tests;

/// <summary>Tests that a touch reaches the visible object, even if an invisible collider covers it.</summary>
public sealed class HiddenObjectTests
{
    readonly TouchScene scene = new();

    [Fact]
    public void Invisible_part_of_a_collider_lets_touches_through_to_a_visible_object()
    {
        scene.AddToy("pole").Add<ModelRenderer>().Model = Model.Create(mesh => mesh.AddBox(new(.2f, 1, .2f), edgeRadius: .02f));
        var item = scene.AddToy("item", 0, 5).Object;
        item.AddChild("Look", new(.25f, 0, 0))
            .Add<ModelRenderer>().Model = Model.Create(mesh => mesh.AddBox(new(.5f, 1, .5f), edgeRadius: .02f));

        Finger.Touch(.35f);
        Finger.Touch(0);
        Finger.Touch(-.35f);

        Assert.Equal(["item down", "pole down", "pole down"], scene.TakePresses());
    }

    [Fact]
    public void Drag_beside_a_hidden_toy_does_not_move_it()
    {
        scene.AddGround<Backdrop>();
        scene.AddToy("a");
        var wallSize = new Vector3(1.05f, 3, .1f);
        var wall = scene.AddBox("wall", z: -2);
        wall.Get<BoxCollider>()!.Size = wallSize;
        wall.Add<ModelRenderer>().Model = Model.Create(mesh => mesh.AddBox(wallSize, edgeRadius: .02f));

        World.Simulate(.1f);
        Finger.Touch(.6f, 1.5f);

        Assert.Equal("ground end (drag)", scene.TakeEvents()[^1]);
    }
}
