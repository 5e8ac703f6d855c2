namespace Figwick.Animation;

public class LayeredController : Component;
