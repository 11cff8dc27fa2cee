/*
 * The frame, both clocks and the phase that pauses are measured against.
 */
namespace Engine.Routines;

internal readonly record struct RoutineMoment(long Frame, double GameTime, double RealTime, bool IsEndOfFrame);
