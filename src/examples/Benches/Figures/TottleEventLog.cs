using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using static Mobbi.ColorLog.Color;

namespace Mobbi.WIP;

/// <summary>Logs events of the figures and the teapot in the figure sandbox.</summary>
static class TottleEventLog
{
    public static void Write(string handler, string what, ColorLog.Color colour) =>
        ColorLog.Log($"[{nameof(TottleExampleSceneController)}::{handler}] {what}", colour);

    /// <summary>Starts logging the events of the scene's figures and teapot.</summary>
    public static void Subscribe(TottleExampleSceneController scene)
    {
        foreach (var figure in scene.Figures)
        {
            figure.OnPropReleased += HandlePropReleased;
            figure.OnVisibilityChanged += HandleTottleVisibilityChange;
        }
        foreach (var figure in scene.pugSteer)
        {
            figure.OnPropAttached += HandlePropAttached;
            figure.OnPropDetached += HandlePropDetached;
        }
        scene.teapotProp.OnAttached += HandlePropAttached;
        scene.teapotProp.OnDetached += HandlePropDetached;
    }

    public static void Unsubscribe(TottleExampleSceneController scene)
    {
        foreach (var figure in scene.Figures)
        {
            figure.OnPropReleased -= HandlePropReleased;
            figure.OnVisibilityChanged -= HandleTottleVisibilityChange;
        }
        foreach (var figure in scene.pugSteer)
        {
            figure.OnPropAttached -= HandlePropAttached;
            figure.OnPropDetached -= HandlePropDetached;
        }
        scene.teapotProp.OnAttached -= HandlePropAttached;
        scene.teapotProp.OnDetached -= HandlePropDetached;
    }

    static string NameOf(object item) => ((Component)item).Name;

    static void HandleTottleVisibilityChange(MobbiTottle figure, bool visible) =>
        Write(nameof(HandleTottleVisibilityChange), $"Tottle ({figure.Name}) is now visible ({visible})", LightBlue);

    static void HandlePropAttached(MobbiTottle figure, IAttachable prop, AttachPoint point) =>
        Write(nameof(HandlePropAttached), $"Tottle ({figure.Name}) prop ({NameOf(prop)}) attach point ({point.Name})", LightBlue);

    static void HandlePropDetached(MobbiTottle figure, IAttachable prop, AttachPoint point) =>
        Write(nameof(HandlePropDetached), $"Tottle ({figure.Name}) prop ({NameOf(prop)}) attach point ({point.Name})", LightBlue);

    static void HandlePropAttached(IAttachable prop, AttachPoint point) =>
        Write(nameof(HandlePropAttached), $"({NameOf(prop)}) attached to ({point.Name})", Lime);

    static void HandlePropDetached(IAttachable prop, AttachPoint point) =>
        Write(nameof(HandlePropDetached), $"({NameOf(prop)}) detached from ({point.Name})", Lime);

    static void HandlePropReleased(MobbiTottle figure, IAttachable prop, AttachPoint point)
    {
        if (((Component)prop).Get<Food>() is { IsConsumed: true })
            Write(nameof(HandlePropReleased), $"({NameOf(prop)}) consumed by ({figure.Name})", Silver);
    }
}
