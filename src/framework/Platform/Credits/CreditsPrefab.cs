namespace Mobbi;

/// <summary>Prefab of the credits page: a title above a scrollable list.</summary>
public sealed class CreditsPrefab : IPrefab
{
    public MobbiCreditData Data { get; init; } = MobbiCreditData.Default;

    /// <summary>Existing label to use for the title of the credits page. If null, the page gets a label of its own.</summary>
    public UiLabel? Title { get; init; }

    public string Name => "Credits";

    public void Build(SceneObject sceneObject)
    {
        var page = sceneObject.GetOrAdd<UiRect>().FillParent();
        var list = AddScrollableList(page);
        sceneObject.Add<CreditsPanel>(panel =>
        {
            panel.creditsData = Data;
            panel.creditsParent = list.Transform;
            panel.creditsSectionTemplate = AddSection(page);
            panel.titleField = Title
                ?? page.AddLabel("Title", "", fontSize: 54, room: new(900, 80), position: new(0, -16), anchor: new(.5f, 1));
            panel.titleField.IsBold = true;
        });
    }

    UiRect AddScrollableList(UiRect page)
    {
        var margins = new UiInsets(40, 24, 40, 110);
        var view = page.AddChild("View").FillParent(Title is null ? margins : default);
        view.Add<UiMask>();
        view.Add<UiImage>().Colour = RgbaColour.Clear;
        var list = view.AddChild("List");
        FillWidthAtTop(list);
        list.FitsHeight = true;
        AddColumn(list, spacing: 28);
        view.Add<UiScrollView>().Content = list;
        return list;
    }

    static void FillWidthAtTop(UiRect list)
    {
        list.AnchorMin = new(0, 1);
        list.AnchorMax = Vector2.One;
        list.Pivot = new(.5f, 1);
        list.OffsetMax = Vector2.Zero;
        list.OffsetMin = Vector2.Zero;
    }

    static SceneObject AddSection(UiRect page)
    {
        var template = AddTemplate(page, "Section", spacing: 14);
        template.Add<CreditsSection>(section =>
        {
            section.titleField = AddLine(template, "Title", fontSize: 38, Palette.Lagoon, isBold: true);
            section.creditsCategoryTemplate = AddCategory(template).Object;
        });
        return template.Object;
    }

    static UiRect AddCategory(UiRect section)
    {
        var template = AddTemplate(section, "Category", spacing: 0);
        template.Add<CreditsCategory>(category =>
        {
            category.categoryField = AddLine(template, "What", fontSize: 24, Palette.Cocoa);
            category.creditsField = AddLine(template, "Who", fontSize: 30, Palette.Night);
        });
        return template;
    }

    static UiRect AddTemplate(UiRect parent, string name, float spacing)
    {
        var template = parent.AddChild(name);
        template.Object.IsActive = false;
        AddColumn(template, spacing);
        return template;
    }

    static void AddColumn(UiRect parent, float spacing)
    {
        var column = parent.Add<UiColumn>();
        column.Spacing = spacing;
        column.FillsCrossAxis = true;
    }

    static UiLabel AddLine(UiRect parent, string name, float fontSize, Colour colour, bool isBold = false)
    {
        var line = parent.AddLabel(name, "", fontSize, new(100));
        line.Colour = colour;
        line.IsBold = isBold;
        return line;
    }
}
