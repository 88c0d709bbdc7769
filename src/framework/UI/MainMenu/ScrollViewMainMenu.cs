using Mobbi.Analytics;
using Mobbi.Private.Extensions;
using Quillmark.UI.Extensions;

namespace Mobbi.UI;

/// <summary>Scrolling main menu in which the player can reorder the activities (mini-games) by dragging.</summary>
public class ScrollViewMainMenu : Component
{
    /// <summary>Parent of the menu items.</summary>
    public Transform scrollViewContent = null!;

    /// <summary>Inactive template of a menu item that is copied for each activity (mini-game).</summary>
    public SceneObject itemTemplate = null!;

    public ZeltReorderableList reorderableList = null!;

    /// <summary>Full-screen image for fading the main menu in and out.</summary>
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

    /// <summary>Replaces all menu items with the given activities (mini-games).</summary>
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

    /// <summary>Scrolls the main menu to the item at an index. Does nothing if the index is out of range.</summary>
    public void SnapToChildIndex(int index)
    {
        if (index < 0 || index >= scrollViewContent.Children.Count) return;
        reorderableList.Object.GetInParents<UiScrollView>()?.SnapToVertical(scrollViewContent.Children[index].Object.Require<UiRect>());
    }

    public int GetIndexFor(MobbiIAPProductID id) => Array.IndexOf(Order, id);

    /// <summary>
    /// Returns the ID of the first activity (mini-game) with new content, or <see cref="MobbiIAPProductID.Invalid"/> if there is none.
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
