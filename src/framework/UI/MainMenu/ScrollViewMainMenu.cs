using Mobbi.Analytics;
using Mobbi.Private.Extensions;
using Quillmark.UI.Extensions;

namespace Mobbi.UI;

/// <summary>List view of the main menu, in which the player can reorder the activities (mini-games).</summary>
public class ScrollViewMainMenu : Component
{
    /// <summary>Parent of the main menu's list items.</summary>
    public Transform scrollViewContent = null!;

    /// <summary>Inactive list item that is cloned for each activity (mini-game).</summary>
    public SceneObject itemTemplate = null!;

    public ZeltReorderableList reorderableList = null!;

    /// <summary>Full-screen image with which the main menu fades in and out.</summary>
    public UiImage fadeImage = null!;

    public event Action<int, IAPProductData>? OnTap;

    public event Action? OnItemDrop;

    public event Action? OnItemLongPressBegin;

    public event Action? OnItemTouchEnd;

    public new MobbiIAPProductID[] Order => [.. GetOrder()];

    IEnumerable<MainMenuScrollViewItem> Items =>
        scrollViewContent.Children.Select(static child => child.Object.Get<MainMenuScrollViewItem>()).OfType<MainMenuScrollViewItem>();

    public IEnumerable<MobbiIAPProductID> GetOrder() => Items.Select(static item => item.ID);

    protected override void OnCreated()
    {
        fadeImage.Object.IsActive = true;
        fadeImage.Alpha = 1;
    }

    /// <summary>Replaces all list items of the main menu.</summary>
    public void SetContent(IAPProductData[] products)
    {
        while (scrollViewContent.Children is [var oldItem, ..]) oldItem.Object.DestroyNow();
        foreach (var product in products) AddItem(product);
    }

    void AddItem(IAPProductData product)
    {
        var item = itemTemplate.Copy(scrollViewContent, isActive: true).Require<MainMenuScrollViewItem>();
        item.Object.Name = product.iapProductId.ToString();
        item.SetModel(product);
        item.OnTap += HandleMenuItemTap;
        item.OnLongPressBegin += HandleLongPressBegin;
        item.OnTouchEnd += HandleTouchEnd;
    }

    public void FadeInThen(Action? onComplete) => fadeImage.FadeOutCover(onComplete);

    public void FadeOutThen(Action? onComplete) => fadeImage.FadeInCover(onComplete);

    /// <summary>Scrolls the main menu to a list item. Does nothing if the index is out of range.</summary>
    public void SnapToChildIndex(int index)
    {
        if (index < 0 || index >= scrollViewContent.Children.Count) return;
        reorderableList.Object.GetInParents<UiScrollView>()?.SnapToVertical(scrollViewContent.Children[index].Object.Require<UiRect>());
    }

    public int GetIndexFor(MobbiIAPProductID id) => Array.IndexOf(Order, id);

    /// <summary>
    /// Returns the ID of the first activity with new content, or <see cref="MobbiIAPProductID.Invalid"/> if there is none.
    /// </summary>
    public MobbiIAPProductID GetUpdatedProduct() =>
        Items.FirstOrDefault(static item => item.HasNewOrUpdatedContent)?.ID ?? MobbiIAPProductID.Invalid;

    public void HandleMenuItemTap(SceneObject item, IAPProductData product) => OnTap?.Invoke(item.Transform.SiblingIndex, product);

    public void HandleLongPressBegin() => OnItemLongPressBegin?.Invoke();

    public void HandleTouchEnd() => OnItemTouchEnd?.Invoke();

    public void HandleMenuItemDropped(ZeltReorderableList.ZeltReorderableListEventStruct item)
    {
        OnItemDrop?.Invoke();
        AnalyticsService.Current?.Send(AnalyticsEventId.main_menu_reorder_end);
    }
}
