using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using static Mobbi.ColorLog.Color;

namespace Mobbi.WIP;

/// <summary>Logs the events of all figures and props in the figure sandbox.</summary>
static class TottleEventLog
{
    public static void Write(string handler, string what, ColorLog.Color colour) =>
        ColorLog.Log($"[{nameof(TottleExampleSceneController)}::{handler}] {what}", colour);

    public static string NameOf(object item) => ((Component)item).Name;

    public static void HandleTottleVisibilityChange(MobbiTottle figure, bool visible) =>
        Write(nameof(HandleTottleVisibilityChange), $"Tottle ({figure.Name}) is now visible ({visible})", LightBlue);

    public static void HandlePropAttached(MobbiTottle figure, IAttachable prop, AttachPoint point) =>
        Write(nameof(HandlePropAttached), $"Tottle ({figure.Name}) prop ({NameOf(prop)}) attach point ({point.Name})", LightBlue);

    public static void HandlePropDetached(MobbiTottle figure, IAttachable prop, AttachPoint point) =>
        Write(nameof(HandlePropDetached), $"Tottle ({figure.Name}) prop ({NameOf(prop)}) attach point ({point.Name})", LightBlue);

    public static void HandlePropAttached(IAttachable prop, AttachPoint point) =>
        Write(nameof(HandlePropAttached), $"({NameOf(prop)}) attached to ({point.Name})", Lime);

    public static void HandlePropDetached(IAttachable prop, AttachPoint point) =>
        Write(nameof(HandlePropDetached), $"({NameOf(prop)}) detached from ({point.Name})", Lime);

    public static void HandlePropReleased(MobbiTottle figure, IAttachable prop, AttachPoint point)
    {
        if (((Component)prop).Get<Food>() is { IsConsumed: true })
            Write(nameof(HandlePropReleased), $"({NameOf(prop)}) consumed by ({figure.Name})", Silver);
    }

    public static void HandleLongPress(ITouchable touchable, float duration)
    {
        Write(nameof(HandleLongPress), $"({NameOf(touchable)}) was long pressed for ({duration})", Lime);
        ((MobbiTottle)touchable).Laugh();
    }
}
