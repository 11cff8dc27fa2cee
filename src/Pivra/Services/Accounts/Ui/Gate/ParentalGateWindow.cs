/*
 * Runs one round of the parental gate and reports its Result to the caller. Show opens the window
 * with a new question. Typing leads through OnInputFieldValueChanged to ProcessAnswer, which sets
 * Verdict and leaves the closing to a delayed Finish, while Back goes to Finish at once. The
 * callback leaves the window only through TakeCallback, which clears it, so no callback is called
 * twice.
 */
using System.Globalization;
using Kivo.Logger;

namespace Kivo.Core.UI;

/// <summary>Asks one question. The first number with as many digits as the answer decides.</summary>
public sealed class ParentalGateWindow : UiStackableElement
{
    public const double CLOSE_DELAY = 1;

    private static readonly ILog Logger = LogManager.GetLogger<ParentalGateWindow>();

    private Action<Result>? resultCallback;
    private ParentalGateModel question = null!;
    private Routine? closing;

    [Authored]
    public SafeAreaElement[] SafeAreaElements { get; set; } = [];

    [Authored]
    public Button BackButton { get; set; } = null!;

    [Authored]
    public InputField AnswerField { get; set; } = null!;

    [Authored]
    public Label QuestionText { get; set; } = null!;

    [Authored]
    public Image FieldBackground { get; set; } = null!;

    /// <summary>It also shows until there is an answer.</summary>
    [Authored]
    public Sprite CorrectAnswerPicture { get; set; } = null!;

    [Authored]
    public Sprite WrongAnswerPicture { get; set; } = null!;

    /// <summary>Null until the question is answered.</summary>
    public Result? Verdict { get; private set; }

    public void Init(UIManager uiManager)
    {
        SetContext(uiManager);
        foreach (var element in SafeAreaElements)
            element.Init(uiManager.CanvasSafeAreaHelper);
    }

    /// <summary>A question that is still open counts as cancelled.</summary>
    public void Show(Action<Result>? resultCallback)
    {
        // Taken before the new callback replaces it, but called last, when the new question is
        // complete. The earlier caller may then call Show itself without the rest of this method
        // overwriting its question.
        var earlier = TakeCallback();
        Open();
        (this.resultCallback, Verdict) = (resultCallback, null);
        AnswerField.Interactable = BackButton.Interactable = true;
        AnswerField.SetWithoutEvent("");
        AnswerField.Focus();
        ControllerNavigation.LayOutColumn(BackButton, AnswerField);
        FieldBackground.Sprite = CorrectAnswerPicture;
        question = new ParentalGateModel(World.Random);
        QuestionText.Text = question.ToString();
        earlier?.Invoke(Result.UserCancelled);
    }

    public override void Back() => Finish(Result.UserCancelled);

    public void OnInputFieldValueChanged(string answerString)
    {
        // MaximumValue is 100, so texts of more than three characters are ignored, as is
        // everything typed after the verdict.
        if (Verdict is not null || answerString.Length == 0 || answerString.Length > DigitsOf(ParentalGateModel.MaximumValue))
            return;

        var digits = string.Concat(answerString.Where(char.IsAsciiDigit));
        // Written back without an event, or this method would set itself off again. "-12" becomes
        // "12", while a lone "-" leaves the field empty and ends in the log.
        AnswerField.SetWithoutEvent(digits);
        if (int.TryParse(digits, CultureInfo.InvariantCulture, out var answer))
            ProcessAnswer(answer);
        else
            Logger.Error("What was typed at the parental gate is no number.");
    }

    protected override void OnCreated()
    {
        AnswerField.Filter = InputFilters.Integer;
        AnswerField.TextChanged += OnInputFieldValueChanged;
        BackButton.Clicked += Back;
    }

    /// <summary>There is nothing else to type into, so a tap beside the field doesn't take the keyboard from it.</summary>
    protected override void OnLateUpdate()
    {
        // A press on Back must not lose the focus to the field, and a controller must be able to
        // move off it.
        if (Verdict is null && !AnswerField.IsEditing && !BackButton.IsPressed && !ControllerNavigation.IsNeeded)
            AnswerField.Focus();
    }

    private static int DigitsOf(int number) => number.ToString(CultureInfo.InvariantCulture).Length;

    private void ProcessAnswer(int answer)
    {
        // With the answer 42, "4" waits for more, while "42" and "41" decide. The digits of the
        // number count and not those typed: "04" is 4 and still waits.
        if (DigitsOf(answer) != DigitsOf(question.Answer))
            return;

        var result = answer == question.Answer ? Result.IsParent : Result.IsChild;
        Verdict = result;
        // Locked for the delay, so that neither typing nor the Back button can change the outcome
        // while the verdict shows.
        AnswerField.Interactable = BackButton.Interactable = false;
        World.Input.EventSystem?.Select(null);
        FieldBackground.Sprite = result == Result.IsParent ? CorrectAnswerPicture : WrongAnswerPicture;
        closing = this.CallAfter(CLOSE_DELAY, () => Finish(result));
    }

    private void Finish(Result result)
    {
        // Called only after Close, so a callback that opens the gate again doesn't have its new
        // question closed.
        var callback = TakeCallback();
        Close();
        callback?.Invoke(result);
    }

    private Action<Result>? TakeCallback()
    {
        // Otherwise the delayed Finish of an answered question would close the one that Show has
        // opened since.
        StopRoutine(closing);
        var callback = resultCallback;
        resultCallback = null;
        return callback;
    }
}
