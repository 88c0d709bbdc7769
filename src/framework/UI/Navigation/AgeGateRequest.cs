using Quillmark.AgeGate;
using Quillmark.Core;
using R3;

namespace Mobbi.UI;

/// <summary>Opens the age gate and waits for its result. Only one request can be pending.</summary>
static class AgeGateRequest
{
    // Result of the age gate if an adult has passed it.
    const string Success = "success";

    static AgeGateRequest() => World.Ended += () => IsPending = false;

    /// <summary>Whether the age gate is open and its result is pending.</summary>
    public static bool IsPending { get; private set; }

    /// <summary>
    /// Shows the age gate. Returns an observable that emits if an adult passes it, and fails otherwise. If the age gate is already open,
    /// the observable never emits.
    /// </summary>
    public static Observable<string> Send()
    {
        var answer = new Subject<string>();
        if (ServiceContainer.GetService<IAgeGateService>() is { } gate) Open(gate, answer);
        else
        {
            Log.Error("[NavigationUtils] AgeGate is null - has it been added to services?");
            Fail(answer);
        }
        return answer;
    }

    static void Open(IAgeGateService gate, Subject<string> answer)
    {
        bool wasPending = IsPending;
        bool isShown = false;
        IsPending = true;
        try
        {
            isShown = gate.ShowAgeGate(result =>
            {
                IsPending = false;
                HandleResult(result, answer);
            });
        }
        finally
        {
            // If the age gate was already open, it has not been shown again and is still open. A device's own prompt may also have failed.
            if (!isShown) IsPending = wasPending;
        }
    }

    static void HandleResult(string result, Subject<string> answer)
    {
        if (!result.Equals(Success, StringComparison.OrdinalIgnoreCase))
        {
            Fail(answer);
            return;
        }
        answer.OnNext(result);
        answer.OnCompleted();
    }

    static void Fail(Subject<string> answer) => answer.OnCompleted(Result.Failure(new InvalidOperationException("Invalid AgeGate")));

    /// <summary>Closes the age gate. The pending request fails.</summary>
    public static void Cancel()
    {
        if (!IsPending) return;
        IsPending = false;
        ServiceContainer.GetService<IAgeGateService>()?.BackButton();
    }
}
