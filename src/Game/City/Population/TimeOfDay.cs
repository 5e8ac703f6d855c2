namespace Figwick.City;

public enum TimeOfDay { Both, Day, Night }
