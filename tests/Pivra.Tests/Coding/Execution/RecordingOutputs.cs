/*
 * Replaces the app's widget panel with one that writes "widgets" to a test's trace when it is
 * hidden, so that its place among other shutdown steps can be checked.
 */
using Programming;

namespace Pivra.Tests.Coding.Execution;

/// <summary>Stands where a program's outputs are, and notes what is switched off.</summary>
internal static class RecordingOutputs
{
    public static void Register(List<string> trace) => _ = new Widgets(trace);

    private sealed class Widgets : UIBlockWidgetPanel
    {
        private readonly List<string> trace;

        public Widgets(List<string> trace)
        {
            this.trace = trace;
            // Becoming the current panel keeps the object in use, though Register drops its own
            // reference.
            Instance = this;
        }

        public override void HidePanel() => trace.Add("widgets");

        public override void UpdateBlockVisibility(UIBlockType blockType, bool visible, bool updateUI)
        {
        }
    }
}
