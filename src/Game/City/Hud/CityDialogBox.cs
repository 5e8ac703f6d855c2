namespace Figwick.City;

public class CityDialogBox : Component;
