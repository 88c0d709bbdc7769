using Quillmark.Crosspromo;
using Quillmark.RemoteServicesToolkit;

namespace Quillmark.CrossPromoUI;

/// <summary>
/// Call-to-action (CTA) of the cross-promotion: a ticker with the icons of other apps. The company logo appears after each group of icons.
/// </summary>
public sealed class CrossPromoCTADisplay : CampaignDisplay
{
    /// <summary>Time that each icon in the ticker stays before the next one slides in, in seconds.</summary>
    public float timeBetweenIcons = 3;

    /// <summary>Number of app icons before each company logo. 0 to show all icons before the logo.</summary>
    public int displayGroupSize = 3;

    /// <summary>
    /// First of the two slots that take turns in the ticker: one slides out while the other slides in with the next image.
    /// </summary>
    public DisplaySlot slotA = null!;
    public DisplaySlot slotB = null!;

    /// <summary>Frame of the ticker. Images slide by its width.</summary>
    public UiRect imageParent = null!;

    public Texture quillmarkLogo = null!;

    public ILocalizationService? localizationService;

    public KeyframeCurve animationCurve = KeyframeCurve.EaseInOut();

    List<DisplayData> displayList = [];
    Coroutine? cycle;

    DisplayData Logo => new(quillmarkLogo, useMoreFromText: true);

    bool IsCycling => cycle is { IsRunning: true };

    string MoreFrom => localizationService?.GetLocalizedText(ILocalizationService.LocalizationKey.MoreFrom) ?? "";

    protected override void OnEnabled()
    {
        slotB.SetMoreFromText(MoreFrom);
        slotA.SetMoreFromText(MoreFrom);
        base.OnEnabled();
        StartCycling();
    }

    protected override IEnumerator<Wait> Show(Campaign campaign)
    {
        var products = campaign.CtaCampaign is { Id: not Campaign.NoId } ctaCampaign ? ctaCampaign.Products : campaign.Products;
        List<ITextureDownloadRequest> requests =
            [.. products.Select(product => IconService.GetIconTexture(product, preferSmallerVersion: true))];
        List<Texture> icons = [];
        foreach (var request in requests)
        {
            using (request)
            {
                if (request.Texture is null) yield return Wait.While(request.MoveNext);
                if (request.Texture is { } icon) icons.Add(icon);
            }
        }
        displayList = CreateDisplayList(icons);
        StartCycling();
    }

    // Returns the app icons with the company logo after each group.
    List<DisplayData> CreateDisplayList(IEnumerable<Texture> icons)
    {
        int groupSize = displayGroupSize > 0 ? displayGroupSize : int.MaxValue;
        List<DisplayData> list = [];
        foreach (var group in icons.Chunk(groupSize))
        {
            list.AddRange(group.Select(static icon => new DisplayData(icon, useMoreFromText: false)));
            list.Add(Logo);
        }
        return list;
    }

    void StartCycling()
    {
        if (!IsCycling && displayList.Count > 0) cycle = RunCoroutine(Cycle());
    }

    IEnumerator<Wait> Cycle()
    {
        float slideTime = animationCurve.Keys[^1].Time;
        var visibleSlot = slotA;
        var nextSlot = slotB;
        ShowLogo(visibleSlot);
        ShowLogo(nextSlot);
        for (int index = 0; ; index = (index + 1) % displayList.Count)
        {
            yield return Wait.Seconds(timeBetweenIcons);
            nextSlot.Show(displayList[index], MoreFrom);
            yield return Over(slideTime, progress => Slide(visibleSlot, nextSlot, animationCurve.Evaluate(progress * slideTime)));
            Slide(visibleSlot, nextSlot, progress: 1);
            (visibleSlot, nextSlot) = (nextSlot, visibleSlot);
        }
    }

    void ShowLogo(DisplaySlot slot)
    {
        slot.Show(Logo, MoreFrom);
        slot.MoveTo(0);
    }

    void Slide(DisplaySlot leaving, DisplaySlot entering, float progress)
    {
        leaving.MoveTo(progress * imageParent.Width);
        entering.MoveTo((progress - 1) * imageParent.Width);
    }

    /// <summary>Image in the cross-promotion ticker: an app icon, or the company logo with the text "More from".</summary>
    public readonly record struct DisplayData(Texture icon, bool useMoreFromText);

    /// <summary>UI elements of one of the two slots in the cross-promotion ticker.</summary>
    public sealed record DisplaySlot(UiRect parent, UiImage image, UiLabel moreFromText)
    {
        public void Show(DisplayData data, string moreFrom)
        {
            image.Texture = data.icon;
            SetMoreFromText(moreFrom);
            moreFromText.Object.IsActive = data.useMoreFromText;
        }

        public void SetMoreFromText(string text) => moreFromText.Text = text;

        public void MoveTo(float x) => parent.AnchoredPosition = new(x, 0);
    }
}
