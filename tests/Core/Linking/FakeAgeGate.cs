using Quillmark.AgeGate;

namespace Toybox.Core.Tests;

/// <summary>Test double for the age gate, which stays open until the test calls <see cref="Answer"/>.</summary>
sealed class FakeAgeGate : IAgeGateService
{
    public OnAgeGateClosed? Answer { get; private set; }

    public GateProperties Properties { get; set; }

    public bool ShowAgeGate(OnAgeGateClosed onGateClosed)
    {
        Answer = onGateClosed;
        return true;
    }

    public void BackButton() { }
}
