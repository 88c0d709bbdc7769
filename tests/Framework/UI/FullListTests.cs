using Quillmark.UI.Extensions;

namespace Toybox.Framework.Tests;

public sealed class FullListTests : ListTestBase
{
    [Fact]
    public void Full_list_rejects_further_items()
    {
        ZeltReorderableList source = AddList("a", FirstListX, itemCount: 2);
        ZeltReorderableList target = AddList("b", SecondListX, itemCount: 3, static list => list.maxItems = 3);
        bool isRejected = false;
        target.OnElementDroppedWithMaxItems += _ => isRejected = true;

        DragItem(GetItemPixel(0), GetItemPixel(1, SecondListX));

        Assert.Equal("a0 a1", GetOrder(source));
        Assert.Equal("b0 b1 b2", GetOrder(target));
        Assert.True(isRejected);
    }

    [Fact]
    public void Full_list_whose_items_can_be_displaced_returns_one_of_them_in_exchange()
    {
        ZeltReorderableList source = AddList("a", FirstListX, itemCount: 2);
        ZeltReorderableList target = AddList("b", SecondListX, itemCount: 3, static list => list.maxItems = 3);
        target.IsDisplacable = true;

        DragItem(GetItemPixel(0), GetItemPixel(1, SecondListX));

        Assert.Equal("b1 a1", GetOrder(source));
        Assert.Equal("b0 a0 b2", GetOrder(target));
    }

    [Fact]
    public void Item_can_be_exchanged_after_the_pointer_has_left_the_full_list_and_returned()
    {
        ZeltReorderableList source = AddList("a", FirstListX, itemCount: 2);
        ZeltReorderableList target = AddList("b", SecondListX, itemCount: 3, static list => list.maxItems = 3);
        target.IsDisplacable = true;
        Vector2 outside = new(900, 300);

        Pointers.Press(1, GetItemPixel(0));
        World.Simulate(GrabSeconds);
        foreach (Vector2 position in (Vector2[])[GetItemPixel(1, SecondListX), outside, GetItemPixel(1, SecondListX)])
        {
            Pointers.Move(1, position);
            World.Simulate(.1f);
        }
        Pointers.Release(1);
        World.Simulate(.1f);

        Assert.Equal("b1 a1", GetOrder(source));
        Assert.Equal("b0 a0 b2", GetOrder(target));
    }

    [Fact]
    public void List_that_clones_its_items_keeps_the_dragged_one()
    {
        ZeltReorderableList shop = AddList("a", FirstListX, itemCount: 2, static list => list.CloneDraggedObject = true);
        ZeltReorderableList basket = AddList("b", SecondListX, itemCount: 1);

        DragItem(GetItemPixel(1), GetItemPixel(0, SecondListX));
        Assert.Equal("a0 a1", GetOrder(shop));
        Assert.Equal("a1 b0", GetOrder(basket));

        DragItem(GetItemPixel(0, SecondListX), GetItemPixel(1, SecondListX));
        Assert.Equal("a0 a1", GetOrder(shop));
        Assert.Equal("b0 a1", GetOrder(basket));
    }
}
