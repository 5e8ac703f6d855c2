namespace Figwick.City;

public sealed class ViewDeobstructor : Component;
