namespace Modules.SnapSystem;

public interface IKnobBehaviour;
