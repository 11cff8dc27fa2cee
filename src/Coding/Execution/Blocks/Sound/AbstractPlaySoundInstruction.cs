/*
 * Picks an audio bank by the sound's number, plays the clip through the AudioPlaybackEngine, and
 * completes the block when the sound ends, or at once if it isn't to wait. Subclasses settle
 * waiting and looping through the constructor and may name a filter channel. An interruption of
 * the thread stops a sound that is still playing.
 */
using Kivo.Logger;

namespace Programming.AtomicBlocks;

/// <summary>Base of the blocks that play the sound whose number is their first parameter.</summary>
/// <param name="waits">Whether the strip goes on only after the sound.</param>
internal abstract class AbstractPlaySoundInstruction(bool waits = true, bool loop = false) : IInstructionInterpreter
{
    private static readonly ILog Logger = LogManager.GetLogger<AbstractPlaySoundInstruction>();

    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction)
    {
        var (parameters, scope) = (instruction.Parameters, thread.Scope);
        // Without waiting, the sound gets no completion action, because the strip is sent on below
        // and must not be sent on twice.
        PlaySound(parameters[0].IntValue(scope), ChannelOf(parameters, scope), thread, scope.Environment, waits ? completionAction : null, loop);
        if (!waits)
            completionAction();
    }

    /// <summary>None plays without effects.</summary>
    protected virtual int? ChannelOf(IReadOnlyList<IParameter> parameters, IValueReadAccess scope) => null;

    private static void PlaySound(int soundIndex, int? filterChannel, ExecutionThread thread, ExecutionEnvironment environment, Action? completionAction, bool loop)
    {
        // Numbers from 0 up belong to the configurable bank, negative ones down to LowestIndex to
        // the project's, and those below that to the scope's.
        var bank = soundIndex switch
        {
            >= 0 => ConfigurableAudioBank.Instance,
            >= ProjectAudioBank.LowestIndex => environment.ProjectAudioBank,
            _ => thread.Scope.ScopeAudioBank,
        };
        if (bank?.GetAudioClip(soundIndex) is not { } clip)
        {
            Logger.Warn("No sound clip found for index=" + soundIndex);
            if (!loop)
                completionAction?.Invoke();
            return;
        }

        // The engine and an interruption can both end the sound; the flag lets only the first of
        // them complete the block.
        var isOver = false;
        AudioJob? job = null;
        job = AudioPlaybackEngine.Instance!.PlayAudioClip(new AudioPlaybackOptions
        {
            audioClip = clip,
            filterChannel = filterChannel,
            useResourceScope = true,
            serializedAudioClip = (bank as CustomAudioBank)?.GetAudioInfo(soundIndex),
            loop = loop,
            OnDonePlayingSounds = Finish,
        });
        thread.RegisterInterruptionListener(CutOff);

        void Finish()
        {
            if (isOver)
                return;

            isOver = true;
            thread.UnregisterInterruptionListener(CutOff);
            completionAction?.Invoke();
        }

        void CutOff()
        {
            job?.StopPlayback(cancelDoneCallback: false);
            Finish();
        }
    }
}
