using Mobbi;
using Mobbi.UI;

namespace Toybox.Game.Tests;

public sealed class MenuOrderTests
{
    readonly string orderFile = Path.Combine(Directory.CreateDirectory(MainMenuDataSave.FilePath).FullName, "MainMenuOrder.json");
    readonly TestApp app = new();

    [Fact]
    public void Order_of_the_list_is_saved_immediately()
    {
        app.OpenMenu();
        var oldOrder = TestApp.MenuOrder;
        Scenes.FindFirst<ScrollViewMainMenu>()!.SnapToChildIndex(0);
        var finger = app.Play.Wait(1).Touch($"{oldOrder[1]}");
        finger.Wait(1.2f).MoveTo($"{oldOrder[3]}", seconds: 1).Lift().Wait(.1f);

        MobbiIAPProductID[] newOrder = [oldOrder[0], oldOrder[2], oldOrder[3], oldOrder[1], .. oldOrder[4..]];
        Assert.Equal(newOrder, TestApp.MenuOrder);
        Assert.Equal(ToJson(newOrder), File.ReadAllText(orderFile));

        app.OpenMenu();
        Assert.Equal(newOrder, TestApp.MenuOrder);
    }

    [Fact]
    public void Activity_that_is_missing_in_the_saved_order_comes_first()
    {
        var allActivities = Catalogue.All.Select(static entry => entry.iapProductId);
        MobbiIAPProductID[] withoutFarm = [.. allActivities.Where(static id => id != MobbiIAPProductID.Farm)];
        File.WriteAllText(orderFile, ToJson(withoutFarm));

        app.OpenMenu();

        Assert.Equal([MobbiIAPProductID.Farm, .. withoutFarm], TestApp.MenuOrder);
    }

    [Theory]
    [InlineData("null")]
    [InlineData("[\"Farm\"]")]
    [InlineData("[10,3,10]", MobbiIAPProductID.Farm, MobbiIAPProductID.WinterHoliday)]
    [InlineData("[10,3,1", MobbiIAPProductID.Farm, MobbiIAPProductID.WinterHoliday)]
    public void Damaged_order_is_used_as_far_as_it_is_readable_and_backed_up(string json, params MobbiIAPProductID[] readable)
    {
        File.WriteAllText(orderFile, json);
        for (int start = 0; start < 2; start++)
        {
            app.OpenMenu();
            Assert.Equal(readable.Union(Catalogue.All.Select(static entry => entry.iapProductId)), TestApp.MenuOrder);
        }
        Assert.Equal(json, File.ReadAllText(orderFile + ".broken"));
    }

    static string ToJson(MobbiIAPProductID[] ids) => $"[{string.Join(',', ids.Select(static id => (int)id))}]";
}
