using Quillmark.AgeGate;
using Quillmark.Core;
using Quillmark.UI;
using R3;

namespace Mobbi.UI;

/// <summary>Ways from one place of the app to another.</summary>
public static partial class NavigationUtils
{
    static NavigationUtils() => World.Ended += () => IsAgeGateOpen = false;

    /// <summary>A gate that was opened from here is on the screen.</summary>
    public static bool IsAgeGateOpen { get; private set; }

    /// <summary>The gate's answer, once. Anything but a grown-up who has passed ends the stream with a failure.</summary>
    public static Observable<string> WithAgeGate()
    {
        var answer = new Subject<string>();
        if (ServiceContainer.GetService<IAgeGateService>() is not { } gate)
        {
            Log.Error("[NavigationUtils] AgeGate is null - has it been added to services?");
            answer.OnCompleted(Refused());
            return answer;
        }
        bool isClosed = false;
        bool isShown = gate.ShowAgeGate(result =>
        {
            (IsAgeGateOpen, isClosed) = (false, true);
            if (!result.Equals("success", StringComparison.OrdinalIgnoreCase)) answer.OnCompleted(Refused());
            else
            {
                answer.OnNext(result);
                answer.OnCompleted();
            }
        });
        // One that is refused leaves the other one open.
        if (isShown) IsAgeGateOpen = !isClosed;
        return answer;

        static Result Refused() => Result.Failure(new InvalidOperationException("Invalid AgeGate"));
    }

    /// <param name="onError">Called before the dialog that says that this is for grown-ups.</param>
    /// <param name="onAgeGateCancelled">Called when that dialog is closed.</param>
    public static void ShowAgeGateThen(Action onSuccess, Action? onError = null, Action? onAgeGateCancelled = null) =>
        WithAgeGate().Subscribe(_ => onSuccess(), end =>
        {
            if (end.IsSuccess) return;
            onError?.Invoke();
            ServiceContainer.GetService<IDialogService>()?.ShowError(Languages.Translate("ParentGate/pg_fail"), "", onAgeGateCancelled);
        });

    public static void CloseAgeGate()
    {
        if (!IsAgeGateOpen) return;
        IsAgeGateOpen = false;
        ServiceContainer.GetService<IAgeGateService>()?.BackButton();
    }
}
